/*
 * Lays out a draw of several items as a grid of thumbnails with notes on what happened to them.
 * Setup runs Show as a routine, which loads the two effect templates once, writes the notes, and
 * then builds and fills a ResultThumbnail for each item. thumbnailList holds what was built until
 * Release. Setup only adds to it, so Release has to come before the next Setup.
 */
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;
using Names = ONYR.Config.ResourceSetting.Template.Outgame;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Shows several drawn items side by side, and says what became of doubles and of weapons without room.</summary>
public sealed class GachaResultMultiScreenController : ComponentBase
{
    public sealed class AcquisitionInformation
    {
        [Authored] public SceneObject PanelObject { get; set; } = null!;
        [Authored] public Label InformationLabel { get; set; } = null!;
    }

    private readonly List<ResultThumbnail> thumbnailList = [];

    [Authored] private AcquisitionInformation AcquisitionNormal { get; set; } = null!;
    [Authored] private AcquisitionInformation AcquisitionLimitBreak { get; set; } = null!;
    [Authored] private Grid ThumbnailGrid { get; set; } = null!;
    [Authored] private Label AccompanyingInformationLabel { get; set; } = null!;

    public Task Setup(ReceiveData[] items) => new(Show(items));

    private IEnumerator Show(ReceiveData[] items)
    {
        SceneObject? newIcon = null, sparkle = null;
        yield return new Task(AssetLoader.Instance.LoadAsync<SceneObject>(Names.GachaResultThumbnailNewIcon(), loaded => newIcon = loaded));
        yield return new Task(
            AssetLoader.Instance.LoadAsync<SceneObject>(Names.GachaResultThumbnailRarityEffect(), loaded => sparkle = loaded));
        ShowNotes(items);
        foreach (var item in items)
        {
            // The thumbnails share the two loaded templates, and each makes its own copies only if
            // its item earns the mark.
            thumbnailList.Add(GachaParts.Make<ResultThumbnail>(GACHA_RESULT_PATH + GACHA_RESULT_THUMBNAIL_NAME, ThumbnailGrid.SceneObject));
            thumbnailList[^1].Setup(item, newIcon, sparkle);
        }

        // The grid can place only children that exist, so this follows the loop.
        ThumbnailGrid.LayOut();
    }

    private void ShowNotes(ReceiveData[] items)
    {
        // The check on unit_id keeps weapons out, whose new_flag may be unset too. One repeated
        // unit among ten items is enough to switch the panel, and the text still counts all ten.
        var isLimitBreak = items.Any(item => item.unit_id != 0 && !item.new_flag);
        AcquisitionNormal.InformationLabel.Text = AcquisitionLimitBreak.InformationLabel.Text =
            string.Format(GACHA_RESULT_MULTI_GET_INFORMATION_TEXT_FORMAT, items.Length);
        AcquisitionNormal.PanelObject.SetActive(!isLimitBreak);
        AcquisitionLimitBreak.PanelObject.SetActive(isLimitBreak);

        List<string> notes = isLimitBreak ? [GACHA_RESULT_MULTI_UNIT_LIMIT_BREAK_INFORMATION_TEXT] : [];
        if (items.Any(item => item.weapon_id != 0 && item.amount_limit_over_flag))
            notes.Add(GACHA_RESULT_MULTI_WEAPON_LIMIT_OVER_INFORMATION_TEXT);
        // Two line breaks leave an empty line between the notes, and without notes the text is
        // empty.
        AccompanyingInformationLabel.Text = string.Join(new string(NEW_LINE_CODE, 2), notes);
        AccompanyingInformationLabel.Spacing = new(0, notes.Count > 1
            ? GACHA_RESULT_MULTI_ACCOMPANYING_INFORMATION_SPACE_MULTI_LINE : GACHA_RESULT_MULTI_ACCOMPANYING_INFORMATION_SPACE_SINGLE_LINE);
    }

    public void Release()
    {
        AccompanyingInformationLabel.Text = "";
        // The thumbnails let go of their icons and effects while their objects still exist, so
        // this precedes DestroyChildren.
        thumbnailList.ForEach(thumbnail => thumbnail.Release());
        thumbnailList.Clear();
        ThumbnailGrid.SceneObject.DestroyChildren();
    }
}
