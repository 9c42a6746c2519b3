namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The two buttons of a confirmation, and what covers them while its request is under way.</summary>
public sealed class ConfirmationPopupButton
{
    /// <summary>Nobody reads this and the next at present: the template says what a click does.</summary>
    [Authored] public Button StartButton { get; set; } = null!;
    [Authored] public Button CancelButton { get; set; } = null!;
    [Authored] private SceneObject CollisionCover { get; set; } = null!;

    public bool isCollisionCover { set => CollisionCover.SetShown(value); }

    /// <summary>To be run on the screen, which outlives the pop-up: a request that was charged must reach the cache.</summary>
    public IEnumerator SendAsync(IEnhancement operation, Action show)
    {
        isCollisionCover = true;
        try { yield return operation.RunAsync(show); }
        finally { isCollisionCover = false; }
    }
}
