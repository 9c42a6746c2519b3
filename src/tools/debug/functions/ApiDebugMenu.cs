namespace ONYR.AppDebug.Menu;

/// <summary>Switches that make the web API and the disk fail, until the program ends.</summary>
public sealed partial class ApiDebugMenu : DebugMenuItem
{
    private const int ERROR_CODE_INPUT_MAX_LENGTH = 4, ERROR_API_NAME_INPUT_MAX_LENGTH = 99;

    [PerWorld] public static partial bool ForceMaintenance { get; set; }
    [PerWorld] public static partial bool ForceLackOfSpace { get; set; }
    [PerWorld] public static partial bool ForceServerError { get; set; }
    [PerWorld] public static partial long ForceServerErrorCode { get; set; }
    [PerWorld("")] public static partial string ForceServerErrorApiNames { get; set; }

    public override void OnDebugGUI()
    {
        ForceMaintenance ^= GUIHelper.Button($"強制メンテナンス [ {ForceMaintenance} ]", CATEGORY_BUTTON_SIZE);
        ForceLackOfSpace ^= GUIHelper.Button($"強制空き容量不足 [ {ForceLackOfSpace} ]", CATEGORY_BUTTON_SIZE);
        ForceServerError ^= GUIHelper.Button($"強制サーバーエラー [ {ForceServerError} ]", CATEGORY_BUTTON_SIZE);
        if (ForceServerError)
        {
            GUIHelper.Label("エラーコードを指定", LABEL_SIZE);
            var code = GUIHelper.TextField($"{ForceServerErrorCode}", ERROR_CODE_INPUT_MAX_LENGTH, SMALL_TEXT_FIELD_SIZE);
            ForceServerErrorCode = long.TryParse(code, out var number) ? number : 0;
            GUIHelper.Label("API(アクション名)を指定 ※複数指定はカンマ区切り ※未入力で全対象", LABEL_SIZE);
            ForceServerErrorApiNames = GUIHelper.TextField(ForceServerErrorApiNames, ERROR_API_NAME_INPUT_MAX_LENGTH, TEXT_FIELD_SIZE);
        }
        if (GUI.Changed) ForcedTroubles.Apply();
    }
}
