/*
 * Switches a slot between its locked and its open look by comparing the player's rank with the
 * rank that opens it.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>The lock on a slot that a higher rank opens.</summary>
public sealed class SubSlotReleaseInfomation : ComponentBase
{
    [Authored] private Label? ReleaseRankLabel { get; set; }
    [Authored] private string LockDisplayText { get; set; } = DeckConst.SUB_SLOT_RELEASE_RANK_TEXT;
    [Authored] private List<SceneObject> LockDisplayObjList { get; set; } = [];
    [Authored] private List<SceneObject> ReleaseDisplayObjList { get; set; } = [];

    public void Setup(int nowRank, int releaseRank)
    {
        // Reaching the rank is enough: with a releaseRank of 10, rank 9 shows the lock and rank 10
        // the open parts.
        foreach (var part in ReleaseDisplayObjList) part.SetActive(nowRank >= releaseRank);
        foreach (var part in LockDisplayObjList) part.SetActive(nowRank < releaseRank);
        // LockDisplayText is a format string that gets releaseRank as argument 0.
        ReleaseRankLabel.Write(string.Format(LockDisplayText, releaseRank));
    }
}
