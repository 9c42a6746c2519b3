namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>What lies under one tab of the dictionary.</summary>
public abstract class DictionaryView : ComponentBase
{
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    public bool IsEndSetup { get; protected set; }

    public virtual void Release() => IsEndSetup = false;
}
