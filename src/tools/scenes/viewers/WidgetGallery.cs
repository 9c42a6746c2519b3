/*
 * Shows the shared widgets with made-up rows. Created joins the pages to the dots and gives the
 * list its filler; the buttons open and close the dialog or quit.
 */
namespace ONYR.Tools;

/// <summary>Shows every widget and template of the shared kit, for those who build screens with it.</summary>
public sealed class WidgetGallery : Component
{
    private static readonly string[] names = ["ほむら", "つゆくさ", "あさぎり", "しぐれ", "かげろう"];

    [Authored] public CentreOnChild Pages { get; set; } = null!;
    [Authored] public RadioGroup Dots { get; set; } = null!;
    [Authored] public RecyclingList List { get; set; } = null!;
    [Authored] public SceneObject Dialog { get; set; } = null!;

    protected override void Created()
    {
        Pages.Centred.Add((SceneObject page) => Dots.Selected = page.SiblingIndex);
        List.Fill = static (row, _, index) => Fill(row, -index);
    }

    private static void Fill(SceneObject row, int line)
    {
        // Runs 5, 4, 3, 2, 1 and starts again, so five lines in a row show all the frames.
        var rarity = 5 - line % 5;
        row.Find("Title")!.GetComponent<Label>()!.Text = names[line % names.Length];
        row.Find("Note")!.GetComponent<Label>()!.Text = $"{line + 1} 番目　Lv.{1 + line * 7 % 99}";
        row.Find("Icon/Ground")!.GetComponent<Sprite>()!.SpriteName = $"frame_ground_{rarity}";
        row.Find("Icon/Frame")!.GetComponent<Sprite>()!.SpriteName = $"frame_rarity_{rarity}";
    }

    [Callable] private void Ask() => Dialog.SetActive(true);
    [Callable] private void Stay() => Dialog.SetActive(false);
    [Callable] private void Close() => World.Current.Quit();
}
