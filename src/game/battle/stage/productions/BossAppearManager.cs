using ONYR.Presentation;
using ONYR.Tool.BattleAnimationEditor;

namespace ONYR.Battle.Stage;

/// <summary>Freezes the battle while a boss shows itself in a cut-in, then starts its music.</summary>
public sealed class BossAppearManager : SingletonComponentBase<BossAppearManager>
{
    public enum CutinItemDefine { UI_ANIMATION }

    public enum CutinTextureDefine { SILHOUETTE, BASE, WHITE_FLASH, ADDITIVE }

    public enum CutinTextDefine { NAME }

    /// <summary>Seconds. A load that fails asks the player in a dialog, and that can't open while the game's time stands.</summary>
    private const float LoadPatience = 5;

    [Authored] public float BgmFadeTime { get; set; } = 1;

    private IDisposable? stop;

    public bool IsWaitProduction { get; private set; }

    public void PlayProduction(BossAppearEventData bossAppearEventData) => StartRoutine(PlayProductionAsync(bossAppearEventData));

    /// <summary>Ends when the cut-in has started. Where it can't start, the battle goes on without it.</summary>
    public IEnumerator PlayProductionAsync(BossAppearEventData bossAppearEventData)
    {
        IsWaitProduction = true;
        OnyrSound.Instance.StopBGM(0);
        Clock.Scale = 0;
        stop ??= BattleTimeManager.Instance.StartStopTime();
        var isPlaying = false;
        try
        {
            BattleAnimationDirector? director = null;
            EffectLinkController? figure = null;
            Texture? picture = null;
            Routine[] loads =
            [
                Load<BattleAnimationDirector>(ResourceSetting.Template.Ingame.GetBossAppearDirectorName(), loaded => director = loaded),
                Load<EffectLinkController>(
                    ResourceSetting.Template.Ingame.GetBossAppearUIAnimationName(bossAppearEventData.attributeName), loaded =>
                        figure = loaded),
                Load<Texture>(ImageResourceSetting.Unit.GetEnemyCutinImgTextureName(bossAppearEventData.enemyId), loaded =>
                    picture = loaded),
            ];
            for (var waited = 0f; waited < LoadPatience && Array.Exists(loads, load => load.IsRunning); waited += Clock.UnscaledDelta)
                yield return null;
            if (!director.Exists() || !figure.Exists() || !picture.Exists()) yield break;
            director = Util.Instantiate(director, SceneObject);
            Dress(director, Util.Instantiate(figure, SceneObject), picture, MasterData.Enemy[bossAppearEventData.enemyId]);
            // A director forgets its voice when it starts.
            yield return null;
            director.CustomVoiceName = bossAppearEventData.voiceName;
            director.AnimationEnd += OnAnimationEnd;
            director.Restart();
            // A field change has left the screen dark.
            StartRoutine(CommonUI.PlayFadeInAsync(0));
            isPlaying = true;
        }
        finally
        {
            if (!isPlaying && IsActiveAndEnabled) OnAnimationEnd();
        }
    }

    private Routine Load<T>(string name, Action<T?> onLoaded) where T : class =>
        StartRoutine(StagePackages.Load(name, onLoaded));

    private static void Dress(BattleAnimationDirector director, EffectLinkController figure, Texture picture, MasterEnemyData boss)
    {
        figure.IsActive = false;
        director.ManagedCameraList?.Add(StageManager.Instance.UICamera);
        figure.SetLabelFont();
        var item = (BattleAnimationItem)director.AnimationItemList[(int)CutinItemDefine.UI_ANIMATION];
        item.ManagedEffectLinkController = figure;
        foreach (var slot in Enum.GetValues<CutinTextureDefine>()) item.ReplaceUITexture((int)slot, picture);
        figure.SetText((int)CutinTextDefine.NAME, $"{boss.eponym}　{boss.name}");
    }

    public void OnAnimationEnd()
    {
        GoOn();
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.InGame.BossBattle(), BgmFadeTime, OnyrSound.DEFAULT_BGM_FADEOUT_TIME);
    }

    private void GoOn()
    {
        Clock.Scale = 1;
        IsWaitProduction = false;
        stop?.Dispose();
        stop = null;
    }

    public IEnumerator WaitFinish()
    {
        while (IsWaitProduction) yield return null;
    }

    /// <summary>A scene that goes in the middle of the cut-in must not leave the next one frozen.</summary>
    protected override void OnDisabled()
    {
        if (IsWaitProduction) GoOn();
    }
}
