/*
 * Runs the special move's gauge and button from charging to use. StartObserve ties the gauge to
 * the user's event, and SetupView loads cut-in and icon for a unit and a weapon.
 * UpdateMysteryGauge feeds both bars; the callbacks wired in Created then show the signs of a full
 * gauge and run the gleam. A press goes through OnMysteryButtonPressAsync to MysteryAction, which
 * attacks, hides the signs and plays the cut-in. Between updates, prevMysteryGage and
 * isTriggerAnimation hold what has been shown.
 */
using ONYR.Presentation;

namespace ONYR.UI.Utility.Battle;

/// <summary>The special move's part of the own panel: its gauge, the signs that it is full, and the cut-in when it is used.</summary>
public sealed class MysteryUI : ComponentBase
{
    public const float STANDBY_ANIMATION_TIME = 0.25f;
    /// <summary>
    /// The cut-in's slot for the text and for the picture chosen by the weapon's drenn_type_id; the
    /// wielder goes into slot 1.
    /// </summary>
    public const int REPLACEMENT_TEXTURE_ARRAY_INDEX = 0;
    private const int WielderPicture = 1;

    private readonly Subscriptions events = new();
    private readonly TextureCache pictures = new();
    private MysteryIconController? icon;
    private EffectLinkController? cutin;
    /// <summary>
    /// Outlives a change of character, as StartObserve hands it on to the next one.
    /// </summary>
    private float prevMysteryGage;

    /// <summary>The gauge has been full since the last special move.</summary>
    private bool isTriggerAnimation;

    [Authored] private EffectLinkBinder? EffectLinkBinder { get; set; }
    [Authored] private PartsCommonUI MysteryBar { get; set; } = null!;

    /// <summary>A gleam that runs over the full bar.</summary>
    [Authored] private PartsCommonUI MysteryBarWhite { get; set; } = null!;

    [Authored] private TweenAlpha MysteryBarAlpha { get; set; } = null!;
    [Authored] private SceneObject MysteryEffect { get; set; } = null!;
    [Authored] private FacialExpressionChangeController? FacialExpressionChangeController { get; set; }
    [Authored] private Sprite MysteryTextSprite { get; set; } = null!;

    /// <summary>Its clip calls back whenever the gleam is to run.</summary>
    [Authored] private EffectLinkController MysteryChargedBtnEffect { get; set; } = null!;

    [Authored] private string MysteryIconName { get; set; } = "";
    [Authored] private SceneObject? MysteryInvocationBtnTextScaleEffect { get; set; }
    [Authored] private SceneObject? MysteryCutinRootObject { get; set; }
    [Authored] private string MysteryMaxBarSpriteName { get; set; } = "";
    [Authored] private string MysteryChargeBarSpriteName { get; set; } = "";

    public bool IsMysteryGaugeMax => Hud.User is BattlePlayerController user && user.IsMysteryGaugeMax();

    public bool IsCutInShown => MysteryCutinRootObject.Exists() && MysteryCutinRootObject.ActiveInHierarchy;

    /// <summary>
    /// Stricter than a full gauge alone: it is also false while the user's IsMysteryAttack is set,
    /// and when there is no user.
    /// </summary>
    public bool CanMysteryAttack =>
        Hud.User is BattlePlayerController { IsMysteryAttack: false } user && user.Parameter.MysteryGauge >= user.Parameter.MaxMysteryGauge;

    protected override void Created()
    {
        // The two bars end differently: the main bar's end brings up the signs of a full gauge,
        // the gleam's end only hides the gleam.
        MysteryBar.OnFillAmountUpdateStart += MysteryChargeStartAnimation;
        MysteryBar.OnFillAmountUpdateEnd += MysteryChargeEndAnimation;
        MysteryBar.OnFillAmountEnd += ViewMysteryEffect;
        MysteryBarWhite.OnFillAmountEnd += StartTextStandbyAnimation;
        MysteryChargedBtnEffect.onCallBackEvent += MysteryStandbyAnimation;
    }

    protected override void Destroyed() => events.Clear();

    /// <summary>A character that takes the place of another one gets the gauge that was last shown.</summary>
    public void StartObserve()
    {
        if (Hud.User is not BattlePlayerController user) return;
        events.Clear();
        // Subscribed before the gauge is carried over, so that a change raised by that call
        // reaches this panel too.
        events.Add(() => user.ChangeMysteryGaugeEvent += UpdateMysteryGauge, () => user.ChangeMysteryGaugeEvent -= UpdateMysteryGauge);
        // A shown gauge of 70 is given to the new character whatever its own was. If none was
        // shown, the character's own gauge is drawn, and with both at 0 nothing is.
        if (prevMysteryGage > 0) user.UpdateMysteryGauge((int)prevMysteryGage);
        else if (user.Parameter.MysteryGauge > 0) UpdateMysteryGauge(user.Parameter);
    }

    public void SetupView(int unitId, int weaponId)
    {
        var weapon = MasterData.Weapon[weaponId];
        // The first piece that is missing ends the setup with a warning, and then neither cut-in
        // nor icon is loaded. Enum.GetName gives null for an attribute number that the enum lacks.
        if (!EffectLinkBinder.Exists()) Debug.LogWarning("エフェクトの配置場所が取得できませんでした。[EffectLinkBinder]");
        else if (!MysteryCutinRootObject.Exists()) Debug.LogWarning("カットインエフェクトのRootオブジェクトが取得できませんでした。");
        else if (Enum.GetName((UnitAttributeKind)weapon.attribute_id) is not { } attribute) Debug.LogWarning("奥義カットイン属性名称の変換に失敗しました。：");
        else
        {
            MysteryCutinRootObject.Transform.ResetFrame(EffectLinkBinder.SceneObject);
            // The two loads are routines of their own: neither waits for the other, and SetupView
            // can return before they are done.
            StartRoutine(LoadCutin(MysteryCutinRootObject, attribute.ToLowerInvariant(), weapon, unitId));
            StartRoutine(LoadIcon(weaponId));
        }
    }

    private IEnumerator LoadCutin(SceneObject root, string attribute, MasterWeaponData weapon, int unitId)
    {
        // The old cut-in goes before the new one loads, so the root never holds both. The field
        // may point to a destroyed object until the callback sets it, hence Exists below.
        if (cutin.Exists()) cutin.SceneObject.DestroyNow();
        var effectName = ResourceSetting.Animation.Ingame.GetMysteryCutinEffectName(attribute);
        yield return EffectLinkGenerator.Instance.LoadEffect(effectName, loaded => cutin = loaded, root);
        if (!cutin.Exists())
        {
            Debug.LogWarning($"奥義カットインエフェクトのロードに失敗しました。:{effectName}");
            Debug.LogWarning("奥義カットイン用コントローラの取得に失敗しました。");
            yield break;
        }
        var pictureName = ImageResourceSetting.Unit.GetMysteryCutinTextureName(weapon.drenn_type_id);
        yield return pictures.Load(pictureName);
        // The text is set whether or not the picture has loaded; a missing picture is only logged
        // and its slot left alone.
        cutin.SetText(REPLACEMENT_TEXTURE_ARRAY_INDEX, MasterData.MysteriesParameter[weapon.mysteries_parameter_id].cutin_text);
        if (pictures[pictureName] is Texture picture) cutin.ReplaceUITexture(REPLACEMENT_TEXTURE_ARRAY_INDEX, picture);
        else Debug.LogWarning($"奥義カットイン画像のロードに失敗しました。：{pictureName}");

        var wielderName = ImageResourceSetting.Unit.GetUnitLargeTextureName(unitId, (int)FacialExpressionType.ANGER);
        yield return pictures.Load(wielderName);
        if (pictures[wielderName] is Texture wielder) cutin.ReplaceUITexture(WielderPicture, wielder);
    }

    private IEnumerator LoadIcon(int weaponId)
    {
        // The icon is made once and kept; for a later weapon only its Setup runs again.
        if (!icon.Exists())
            yield return AssetLoader.Instance.LoadAsync<MysteryIconController>(MysteryIconName, template =>
            {
                // The panel may be destroyed while the load is under way, and then no icon may be
                // made.
                if (template.Exists() && this.Exists()) icon = Util.Instantiate(template, MysteryEffect);
            });
        if (icon.Exists()) icon.Setup(weaponId);
        else Debug.LogWarning($"ABのロードに失敗しました。：{MysteryIconName}");
    }

    public void UpdateMysteryGauge(BattleObjectParameter parameter)
    {
        var isFull = parameter.MysteryGauge == parameter.MaxMysteryGauge;
        // Once the gauge has been full, an unchanged value starts no new fill: a second report of
        // 100 out of 100 leaves the bars alone. Before that, even an equal value is drawn.
        if (!isTriggerAnimation || parameter.MysteryGauge != prevMysteryGage)
        {
            // A full gauge gives 1 without dividing, which also covers 0 of 0. Otherwise 30 of 120
            // gives 0.25; without the cast, integer division would make it 0.
            var ratio = isFull ? 1 : (float)parameter.MysteryGauge / parameter.MaxMysteryGauge;
            MysteryBar.UpdateFillAmountAsync(ratio, this);
            MysteryBarWhite.UpdateFillAmountAsync(ratio, this);
        }
        // An update can only set this; Press alone clears it.
        isTriggerAnimation |= isFull;
        // Must come after the comparison above, which needs the former value.
        prevMysteryGage = parameter.MysteryGauge;
        if (!isFull) HideMysteryEffect();
    }

    public void MysteryChargeStartAnimation()
    {
        // At the maximum the alpha is left alone here and at the end of charging, since
        // ViewMysteryEffect has it swing back and forth.
        if (!IsMysteryGaugeMax) MysteryBarAlpha.PlayReverse();
    }

    public void MysteryChargeEndAnimation()
    {
        if (!IsMysteryGaugeMax) MysteryBarAlpha.PlayForward();
    }

    public void ViewMysteryEffect()
    {
        MysteryEffect.SetActive(true);
        OnyrSound.Instance.PlaySE(SoundResourceSetting.SE.InGame.MysteryReady());
        MysteryTextSprite.SetShown(true);
        MysteryBar.SetUISpriteOfAtlas(MysteryMaxBarSpriteName);
        MysteryBarAlpha.Style = TweenStyle.PingPong;
        MysteryBarAlpha.PlayForward();
    }

    /// <summary>
    /// Takes back what ViewMysteryEffect shows, and the gleam too. It also runs at each update
    /// below the maximum, so it must do no harm when nothing is shown.
    /// </summary>
    public void HideMysteryEffect()
    {
        MysteryTextSprite.SetShown(false);
        MysteryEffect.SetActive(false);
        MysteryBarWhite.IsActive = false;
        MysteryBar.SetUISpriteOfAtlas(MysteryChargeBarSpriteName);
        MysteryBarAlpha.Style = TweenStyle.Once;
        if (!FacialExpressionChangeController.Exists()) return;
        FacialExpressionChangeController.ChangeAllTweenColor(false);
        FacialExpressionChangeController.SetAllIconColor(1, 1, 1, 1);
    }

    public void MysteryStandbyAnimation()
    {
        // The clip may call back after the gauge has been spent, and then no gleam may run.
        if (!IsMysteryGaugeMax) return;
        MysteryBarWhite.IsActive = true;
        MysteryBarWhite.SetAnimationDuration(STANDBY_ANIMATION_TIME);
        // The gleam is put at its start before it fills to 1 within a quarter of a second; its end
        // calls StartTextStandbyAnimation, which hides it.
        MysteryBarWhite.DirectSetStartRatio();
        MysteryBarWhite.UpdateFillAmountAsync(1, this);
        MysteryBarAlpha.PlayAnew();
    }

    /// <summary>The gleam has come round.</summary>
    public void StartTextStandbyAnimation() => MysteryBarWhite.IsActive = false;

    public Task OnMysteryButtonPressAsync()
    {
        // A press that can't act gets an empty task, so the caller can start the result without a
        // check.
        return CanMysteryAttack ? new(Press()) : Task.Empty();

        IEnumerator Press()
        {
            // Tested again inside, because the state may have changed between the press and the
            // action.
            yield return Hud.ActWhenUp(() => CanMysteryAttack && MysteryAction());
            // From here on an update fills the bars again even if the value is unchanged.
            isTriggerAnimation = false;
        }
    }

    /// <summary>Spends the whole gauge. False when the character can't act now.</summary>
    public bool MysteryAction()
    {
        // The attack itself is made inside this condition. If it is refused, sound, signs and
        // cut-in stay as they were.
        if (Hud.User is not BattlePlayerController user || !user.MysteryAttack(-1, isSynchro: false)) return false;
        OnyrSound.Instance.PlaySE(SoundResourceSetting.SE.InGame.MysteryInvocation());
        MysteryInvocationBtnTextScaleEffect.ShowAnew();
        HideMysteryEffect();
        // The setting holds back only the cut-in; the sound and the button's effect come anyway.
        if (BattleMenuSetting.IsShowMysteryCutin) CutIn();
        return true;
    }

    public void CutIn() => MysteryCutinRootObject.ShowAnew();
}
