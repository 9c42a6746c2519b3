namespace Widget.Extensions;

/// <summary>Stretches what the panel on its object shows from the layout's base height to the screen's.</summary>
public sealed class UIPanelAdjuster : ComponentBase
{
    protected override void Started()
    {
        if (GetComponentInParent<UIRootAdjuster>() is not UIRootAdjuster root || GetComponent<Panel>() is not Panel panel) return;
        panel.ClipSize *= new Vector2(1, root.ScreenHeight / root.BaseHeight);
        if (GetComponent<ScrollView>() is ScrollView view) view.ResetPosition();
    }
}
