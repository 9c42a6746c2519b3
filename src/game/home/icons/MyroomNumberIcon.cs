namespace ONYR.UI.Scenes.Myroom;

/// <summary>A number on the lower left corner of an icon: the order of choice. At present only a gallery shows it.</summary>
public sealed partial class MyroomNumberIcon : ComponentBase
{
    private const int MAX_NUM = 10;

    private int number;
    private SceneObject? parentIcon;

    [Authored] private Label NumberLabel { get; set; } = null!;
    [Authored] private Sprite? NumberBgSprite { get; set; }

    /// <summary>One letter for ten, the highest number there is; in a font with such a digit it is the "t".</summary>
    [Authored] private string TenText { get; set; } = "t";

    public int Number
    {
        get => number;
        set
        {
            number = value;
            NumberLabel.Text = value < MAX_NUM ? $"{value}" : TenText;
        }
    }

    /// <summary>None lets go of the icon and leaves the badge where it is.</summary>
    public void SetParentIcon(SceneObject? parent, int iconSize)
    {
        parentIcon = parent;
        if (!parent.Exists()) return;
        SceneObject.SetParent(parent, keepWorld: false);
        var corner = NumberBgSprite.Exists() ? iconSize / 2 - NumberBgSprite.Width / 2 : 0;
        (Transform.LocalPosition, Transform.LocalScale) = (new(-corner, -corner, 0), Vector3.One);
    }

    protected override void Destroyed() => parentIcon = null;
}
