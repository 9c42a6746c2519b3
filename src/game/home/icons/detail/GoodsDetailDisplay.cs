/*
 * Fills a panel with a thing's picture, rarity frame, name and explanation. The short Setup looks
 * these up from a goods type and id and hands them to the long one, which callers with values of
 * their own can use directly. Texts and frame are set at once, while the picture comes later from
 * a routine, and Release gives it back.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>The paper of a detail window: what the thing looks like, its name and what is told of it.</summary>
public sealed class GoodsDetailDisplay : ComponentBase
{
    private const int PictureSize = 144, PictureDepth = 2;

    [Authored] private TextureLoader Picture { get; set; } = null!;
    [Authored("frame")] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;

    /// <summary>A second line, and the values of what fights.</summary>
    [Authored] private Label? NoteLabel { get; set; }
    [Authored] private Label? StatusLabel { get; set; }

    public void Setup(int goodsTypeId, int goodsId) => Setup(
        ImageResourceSetting.Goods.GetGoodsThumbName(goodsTypeId, goodsId), GoodsDetail.RarityOf(goodsTypeId, goodsId),
        ResourceSetting.Text.GetGoodsName(goodsTypeId, goodsId), ResourceSetting.Text.GetGoodsExplanation(goodsTypeId, goodsId));

    /// <summary>
    /// The note is overwritten on each call, so leaving it out empties the label. A null status
    /// leaves the status label as it is.
    /// </summary>
    public void Setup(string pictureName, int rarityId, string name, string explanation, string note = "", ClientDeckData.BasicStatus? status = null)
    {
        (Picture.DrawSize, Picture.Depth) = (new(PictureSize), PictureDepth);
        RarityFrame.Show(rarityId, PictureSize, PictureDepth);
        (NameLabel.Text, ExplanationLabel.Text) = (name, explanation);
        if (NoteLabel.Exists()) NoteLabel.Text = note;
        if (StatusLabel.Exists() && status is not null)
            StatusLabel.Text = $"体力 {status.Hp}　攻撃 {status.Offense}\n防御 {status.Defense}　特技 {status.Special}";
        // An empty picture name starts no load.
        if (pictureName.Length > 0) StartRoutine(Picture.LoadAsync(pictureName));
    }

    public void Release() => Picture.Release();
}
