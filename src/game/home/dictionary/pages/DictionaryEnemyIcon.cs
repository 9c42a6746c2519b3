/*
 * Draws an enemy's icon and opens its detail screen. The list's entry gives only the id and
 * whether the enemy was met; the rest is looked up in MasterData.Enemy, so the id must exist
 * there.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>An enemy in the dictionary.</summary>
public sealed class DictionaryEnemyIcon() : DictionaryCell<EnemyListData>(TabState.ENEMY_UNIT)
{
    [Authored] private EnemyIcon EnemyIcon { get; set; } = null!;

    public override void Release() => EnemyIcon.Release();
    protected override bool IsMet(EnemyListData entry) => entry.display_flag;

    protected override int Show(EnemyListData entry)
    {
        EnemyIcon.Setup(MasterData.Enemy[entry.enemy_id], IconSize, UNIT_ICON_DEPTH);
        // Enemies pass no rarity, so the frame is shown with 0.
        return 0;
    }

    /// <summary>
    /// Reached only for a met enemy, as the base cell checks that first.
    /// </summary>
    protected override void Open(EnemyListData entry) => NavigationHelper.GoToScreen<DictionaryEnemyDetailScreen>(
        new DictionaryEnemyDetailScreenParameter
        {
            masterEnemyData = MasterData.Enemy[entry.enemy_id],
            isEnableFade = true,
            isEnableTips = false,
        });
}
