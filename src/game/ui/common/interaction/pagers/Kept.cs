/*
 * Lets a pager take flicks made on other objects, and lets callers wait until a page is centred.
 * Registered recognisers stay in flickGestureList so that Release can unsubscribe them.
 */
namespace ONYR.UI.Common.Interaction;

public partial class PagerController
{
    /// <summary>Flicks on the other object turn pages too.</summary>
    public void OnRegistrationFlickGesture(SceneObject obj)
    {
        var flick = obj.GetComponent<FlickRecogniser>();
        if (!flick.Exists()) flick = obj.AddComponent<FlickRecogniser>();
        flick.CopySettings(this);
        // Removing the handler first leaves a single subscription when the same object is
        // registered twice; otherwise one flick would turn two pages.
        flick.Flicked -= OnFlickGesture;
        flick.Flicked += OnFlickGesture;
        if (!flickGestureList.Contains(flick)) flickGestureList.Add(flick);
    }
}

public partial class SwipePagerController
{
    public Task CenteringSelectPageTask(int pageNumber, bool isPlayPageChangeSE) =>
        PageOf(pageNumber) is SceneObject page ? CenteringSelectPageAsync(page, isPlayPageChangeSE) : Task.Empty();

    /// <summary>Takes all touches until the page rests in the middle.</summary>
    public Task CenteringSelectPageAsync(SceneObject pagePosition, bool isPlayPageChangeSE)
    {
        // Without the awaitable component nothing is centred and the sound flag keeps its value.
        if (!CenterOnChildAsync.Exists()) return Task.Empty();
        this.isPlayPageChangeSE = isPlayPageChangeSE;
        return Task.Empty().ContinueWithTask(() =>
        {
            SetOperationRestrictionObjState(true);
            return CenterOnChildAsync.CenterOn(pagePosition);
        }).OnEnd(() => SetOperationRestrictionObjState(false));
    }
}
