namespace ONYR.UI.Scenes.Myroom;

/// <summary>A screen of enhancement. Its buttons rest while any screen or window comes or goes, not only while it does itself.</summary>
public abstract class EnhanceScreenBase : MyroomScreenBase, IClickGate
{
    bool IClickGate.LetsClicksThrough => !NavigationHelper.IsTransition();

    /// <summary>Waits until the screen has come and its fade is over, so that nothing of a production is played in the dark.</summary>
    protected void WhenUncovered(Action begin)
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (NavigationHelper.IsTransition()) yield return null;
            begin();
        }
    }
}
