namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The list of a view of challenges.</summary>
public sealed class ChallengeScrollView : RowList
{
    /// <summary>Draws a row. Its places count 0, -1, -2 … from the top.</summary>
    public Action<SceneObject, int>? OnInitializeItem { get; set; }

    public void SetItemCount(int count) => Show(count, (row, index) => OnInitializeItem?.Invoke(row, -index));

    public override void Release()
    {
        base.Release();
        if (Rows is ChallengeWrapContent content) content.Reset();
    }
}
