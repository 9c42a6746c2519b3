namespace ONYR.UI.Scenes.Myroom;

/// <summary>A screen of enhancement. These mostly change without a fade, so their buttons rest while anything comes or goes.</summary>
public abstract class EnhanceScreenBase : MyroomScreenBase, IClickGate
{
    bool IClickGate.LetsClicksThrough => !NavigationHelper.IsTransition();
}
