/*
 * Builds the scrolled list from the top down. SetupAsync groups the abilities by weapon type,
 * places each section at the height used so far, and sizes the content to the total. It only adds
 * to contentArray, so Release has to empty that before the next setup.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>Stacks a section for each type of weapon that has abilities to draw.</summary>
public sealed class ExchangeAbilityListWindowController : ComponentBase
{
    /// <summary>Sword, lance and bow.</summary>
    public const int MAX_CONTENT_NUM = 3;

    private readonly List<ExchangeAbilityContent> contentArray = [];

    [Authored] private SceneObject ParentContent { get; set; } = null!;
    [Authored] private int ContentSpaceHeight { get; set; }
    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private UIWidget ContentWidget { get; set; } = null!;

    private static SceneObject ContentPrefab => ExchangeConst.Template(ExchangeConst.EXCHANGE_ABILITY_CONTENT_NAME);
    private static SceneObject ItemPrefab => ExchangeConst.Template(ExchangeConst.EXCHANGE_ABILITY_ITEM_NAME);

    public Task SetupAsync(ExchangeAbilityListWindowParameter? parameter)
    {
        var height = 0;
        // Groups come in the order in which their keys first appear, so sorting first puts the
        // sections in order of type. Types outside 1 to 3 are dropped.
        foreach (var abilities in (parameter?.abilityArray ?? []).Where(ability => ability.weapon_type_id is >= 1 and <= MAX_CONTENT_NUM)
            .OrderBy(ability => ability.weapon_type_id).GroupBy(ability => ability.weapon_type_id))
        {
            // Of abilities of a kind the strongest has the highest id.
            var ids = abilities.OrderByDescending(ability => ability.ability_id)
                .ToLookup(ability => ability.main_flag, ability => ability.ability_id);
            var section = Util.Instantiate<ExchangeAbilityContent>(ContentPrefab, ParentContent, new Vector3(0, -height, 0));
            section.Setup(ItemPrefab, abilities.Key, [.. ids[true]], [.. ids[false]]);
            contentArray.Add(section);
            height += section.ContentHeight + ContentSpaceHeight;
        }
        // Each section adds a gap below itself, and the last gap is taken off: heights 200 and 300
        // with gaps of 20 give 540 - 20 = 520. Without sections, Max turns the negative result
        // into 0.
        ContentWidget.Height = Math.Max(0, height - ContentSpaceHeight);
        ScrollView.ResetPosition();
        return Task.Empty();
    }

    public void Release()
    {
        foreach (var section in contentArray) section.SceneObject.DestroyNow();
        contentArray.Clear();
    }
}
