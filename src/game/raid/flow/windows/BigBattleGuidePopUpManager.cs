using ONYR.Common.UI.Utillity.Window;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Offers a guide again after it was closed, for as long as the party stays on the field where it showed.</summary>
public sealed class BigBattleGuidePopUpManager : SingletonComponentBase<BigBattleGuidePopUpManager>
{
    private readonly Subscriptions events = new();

    /// <summary>The button that brings the guide back.</summary>
    [Authored] private SceneObject RootObject { get; set; } = null!;

    /// <summary>A guide has been opened on this field.</summary>
    public bool IsGuidePopUp { get; set; }

    public void Setup()
    {
        var raid = BigBattleManager.Instance;
        events.Add(() => raid.BattlefieldTransitionFadeOutEndEvent += NonGuide,
            () => raid.BattlefieldTransitionFadeOutEndEvent -= NonGuide);
    }

    protected override void Destroyed() => events.Clear();

    public void DisplayUI(bool isDisplay) => RootObject.SetActive(IsGuidePopUp && isDisplay);

    [Callable]
    public void OnRemind()
    {
        if (!IsGuidePopUp) return;
        Hud.CloseOpenPanels();
        BigBattleManager.Instance.OpenGuidPopUp();
    }

    /// <summary>Forgets the field's guide, and closes it if it is still open.</summary>
    public void NonGuide()
    {
        if (IsGuidePopUp && !RootObject.ActiveSelf) BigBattleManager.Instance.CloseGuidPopUp();
        IsGuidePopUp = false;
        DisplayUI(false);
    }

    /// <summary>Makes one of the guide windows from its template, in the place and size that the template has.</summary>
    internal static IEnumerator CreateWindow<T>(string templatePath, SceneObject parent, Action<T>? callBack) where T : BattleWindowBase
    {
        if (BuiltIn.Load<SceneObject>(templatePath) is not SceneObject template) Debug.LogError($"ウィンドウのテンプレートがありません。: {templatePath}");
        else
        {
            var window = Util.Instantiate<T>(template, parent, template.Transform.LocalPosition);
            callBack?.Invoke(window);
        }
        yield break;
    }
}
