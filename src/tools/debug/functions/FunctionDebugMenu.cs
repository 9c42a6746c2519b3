namespace ONYR.AppDebug.Menu;

/// <summary>Leads to the small pages that each try one function, by the names that the template Tools/Developer gives them.</summary>
public sealed class FunctionDebugMenu : DebugMenuItem
{
    private static readonly string[] itemList =
        ["ローカル通知", "API通信", "アプリバージョン", "クラッシュログ", "ゲームセンター機能", "合戦中断", "メンテナンス", "Tips"];

    public override void OnDebugGUI()
    {
        foreach (var name in itemList)
            if (GUIHelper.Button(name, BUTTON_SIZE_L)) OpenMenu(name);
    }
}
