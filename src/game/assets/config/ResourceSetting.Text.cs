/*
 * Turns ids, grades and enum values into the words players read, and stage ids into asset names.
 * Fixed words come from switches and two small tables, while names of units and goods are looked
 * up in MasterData. The goods methods all go through Describe, which settles the kind, name and
 * explanation at once. Input without a text gives an empty string, and where that points to bad
 * data, Unexpected logs a warning as well.
 */
namespace ONYR.Config;

// Codes and rows as short texts for players, and the names that stages are known by.
public static partial class ResourceSetting
{
    public static partial class Text
    {
        /// <summary>
        /// GetStageAreaId cuts this many digits from the plain number, not from the padded form:
        /// 401003001 gives "401003", while 12345 is too short and gives an empty string.
        /// </summary>
        private const int AreaDigits = 6;

        /// <summary>
        /// Grades count from 1, so the blank at 0 keeps them in step with the index in both tables.
        /// Range 3 gives "中".
        /// </summary>
        private static readonly string[] ranges = ["", "特大", "大", "中", "小", "-"];
        private static readonly string[] chargeSpeeds = ["", "超速", "高速", "速い", "普通", "遅い"];

        public static string GetStageName(int stageId) => $"st_{FormatedStageId(stageId)}";
        /// <summary>
        /// Pads to nine digits: 401 becomes "000000401", and the stage name "st_000000401".
        /// </summary>
        public static string FormatedStageId(int stageId) => stageId.ToString("D9");

        /// <summary>The area that a stage belongs to; empty for what is no stage.</summary>
        public static string GetStageAreaId(int stageId) => stageId.ToString() is { Length: >= AreaDigits } id ? id[..AreaDigits] : "";

        /// <summary>
        /// An index outside the table, negative ones included, comes back as null and is turned
        /// into an empty string.
        /// </summary>
        public static string GetMysteriesEffectRangeText(int effectRange) => ranges.ElementAtOrDefault(effectRange) ?? "";
        public static string GetMysteriesChargeSpeedText(int grade) => chargeSpeeds.ElementAtOrDefault(grade) ?? "";

        /// <summary>
        /// The order of the arms matters: 8 and below must be caught before the test for less than
        /// 10. So 9 is "やや遅い", 11 is "やや速い", and only 10 itself is left for "普通".
        /// </summary>
        public static string GetMoveSpeedText(float moveSpeed) => moveSpeed switch
        {
            >= 12 => "速い",
            > 10 => "やや速い",
            <= 8 => "遅い",
            < 10 => "やや遅い",
            _ => "普通",
        };

        public static string GetSortTypeText(SortKind sortKind) => sortKind switch
        {
            SortKind.RARITY => "レアリティ",
            SortKind.UNIT_LEVEL => "武将レベル",
            SortKind.NEW => "入手順",
            SortKind.HP => "体力",
            SortKind.OFFENSE => "攻撃力",
            SortKind.DEFENSE => "防御力",
            SortKind.SPECIAL => "特殊",
            SortKind.WEAPON_TYPE => "武器種順",
            SortKind.SYLLABARY_ORDER => "50音順",
            SortKind.ATTRIBUTE => "属性",
            SortKind.FAVORITE => "お気に入り",
            SortKind.TOTAL_POWER => "総合力",
            SortKind.WEAPON_LEVEL => "武器レベル",
            _ => "",
        };

        /// <summary>
        /// The eponym stands in brackets right before the name, with no space; an unknown unit
        /// gives an empty string.
        /// </summary>
        public static string GetUnitFullNameText(int unitId) =>
            MasterData.Unit.GetSpecifiedMaster(unitId) is { } unit ? $"[{unit.eponym}]{unit.name}" : "";

        public static string GetScreenTitleNameText(ScreenType screenType) => screenType switch
        {
            ScreenType.UNIT_BUILDUP_BASE_SELECT => "強化武将選択",
            ScreenType.UNIT_AROUSAL_BASE_SELECT => "覚醒武将選択",
            ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT => "限界突破武将選択",
            ScreenType.UNIT_LIST => "武将一覧",
            _ => "",
        };

        /// <summary>
        /// ToString on an undefined value would give its bare number, so the check keeps that from
        /// reaching players.
        /// </summary>
        public static string GetGradeRankTypeText(GradeRankType type) =>
            Enum.IsDefined(type) ? type.ToString() : Unexpected($"予期せぬグレードランクタイプが指定されました。 {type}");

        public static string GetGoodsName(int goodsTypeId, int goodsId) => Describe(goodsTypeId, goodsId).Name;
        public static string GetGoodsExplanation(int goodsTypeId, int goodsId) => Describe(goodsTypeId, goodsId).Explanation;

        /// <summary>"1200武勲" for money and souls, "ほむら ×2" for all others; a single one needs no number.</summary>
        public static string GetGoodsNameAndAmount(int goodsTypeId, int goodsId, int amount)
        {
            // Money and souls put the amount first, even when it is 1 or 0. For other goods, the
            // test for an empty name keeps a bare " ×3" from showing up when the type is unknown.
            var (kind, name, _) = Describe(goodsTypeId, goodsId);
            return kind is GoodsTypeKind.MONEY or GoodsTypeKind.SOUL ? amount + name
                : amount > 1 && name.Length > 0 ? $"{name} ×{amount}" : name;
        }

        /// <summary>Units, weapons, items and tickets have rows of their own; the others are told apart by their type alone.</summary>
        private static (GoodsTypeKind Kind, string Name, string Explanation) Describe(int goodsTypeId, int goodsId)
        {
            if (MasterData.GetGoodsTypeDefine(goodsTypeId) is not { } define)
                return (GoodsTypeKind.INVALID, Unexpected($"予期せぬグッズタイプIDが指定されました。 {goodsTypeId}"), "");
            // A type without GetMasterData has no rows, and an id may match none. In both cases
            // the texts of the type itself stand in, each one on its own.
            var row = define.GetMasterData?.Invoke(goodsId);
            return (define.Kind, row?.Name ?? define.MasterGoodsType.name, row?.Explanation ?? define.MasterGoodsType.explanation);
        }

        /// <summary>
        /// Also used by GetChallengeOperationTypeText. Returning the empty string lets callers warn
        /// and answer in one expression.
        /// </summary>
        private static string Unexpected(string warning)
        {
            Debug.LogWarning(warning);
            return "";
        }
    }
}
