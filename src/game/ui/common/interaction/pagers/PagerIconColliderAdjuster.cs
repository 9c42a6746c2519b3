namespace ONYR.UI.Common.Interaction;

/// <summary>Makes the touch area of a pager's arrow larger than its picture, once.</summary>
public sealed class PagerIconColliderAdjuster : ComponentBase
{
    private static readonly Vector2 Scale = new(2.1f, 1.6f);

    protected override void Started()
    {
        if (GetComponentInChildren<Sprite>() is Sprite sprite) GetComponent<TouchArea>()!.Size = new Vector2(sprite.Width, sprite.Height) * Scale;
        else Debug.Log("ページャーアイコンが設定されていません");
        RemoveComponent(this);
    }
}
