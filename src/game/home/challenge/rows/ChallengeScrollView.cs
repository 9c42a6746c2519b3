namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The list of a view of challenges.</summary>
public sealed class ChallengeScrollView : RowList
{
    /// <summary>Draws a row for an entry, counted from the top.</summary>
    public Action<SceneObject, int>? OnInitializeItem { get; set; }

    /// <summary>Makes as many rows as the view can show, unless they are there. The callback gets each new one.</summary>
    public Task Setup(Action<SceneObject>? objectSetup)
    {
        MakeRows(int.MaxValue, objectSetup);
        return Task.Empty();
    }

    public void SetItemCount(int count) => Show(count, (row, index) => OnInitializeItem?.Invoke(row, index));

    public override void Release()
    {
        base.Release();
        if (Rows is ChallengeWrapContent content) content.Reset();
    }
}
