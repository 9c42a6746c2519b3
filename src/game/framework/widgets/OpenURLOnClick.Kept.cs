namespace Widget.Extensions;

/// <summary>Opens the link that the player taps in the label on this object.</summary>
public sealed class OpenURLOnClick : ComponentBase
{
    public override void OnClick()
    {
        if (Press.Current?.Hit is { } hit && GetComponent<Label>() is Label label
            && label.LinkAt(hit.WorldPoint) is { Length: > 0 } address)
            Machine.Current.Open(address);
    }
}
