namespace ONYR.Data.Const;

public static class DeckConst
{
    public const int MIN_SLOT_NUMBER = 1;
    public const int MAX_LIMIT_BREAK_LEVEL_CORRECTION_VALUE = 2;
    public const int MAX_SUB_SLOT_NUM = 2;
    public const string SUB_SLOT_RELEASE_RANK_TEXT = "RANK{0}";
    public const float CONVERT_PERCENTAGE_DECIMAL = 100;

    public const string RECOMMENDED_FORMATION_COMPLETE_TITLE_TEXT = "おすすめ編成完了";
    public const string RECOMMENDED_FORMATION_COMPLETE_BODY_TEXT = "おすすめ編成が完了しました\n";
    public const string RECOMMENDED_FORMATION_INACTIVE_CHECK_ERROR_TEXT = "未選択状態のため、おすすめ編成を完了できませんでした";
    public const string RECOMMENDED_FORMATION_INACTIVE_CHECK_SUPPLEMENT_TEXT = "武将タイプ、属性どちらも１つ以上にチェックをいれた状態で\nおすすめ編成をしてください";
    public const string RECOMMENDED_FORMATION_ATTRIBUTE_MATCH_NUM_ZERO_ERROR_TEXT = "選んだ属性の武器を所持していないため\n\nおすすめ編成を完了できませんでした";
    public const string RECOMMENDED_FORMATION_ATTRIBUTE_MATCH_NUM_ZERO_SUPPLEMENT_TEXT = "多くの属性をチェックした状態でおすすめ編成をしてください";
}
