namespace ONYR.Tools;

/// <summary>A viewer of what the menus are made of: it brings the loaders, the navigator and the constants that those expect.</summary>
public abstract class MenuViewer : ContentViewer
{
    protected override void Created()
    {
        // Started by itself, the gallery has none of what the game keeps for its whole run.
        if (!ObjectPool.Validation()) Make("Prefabs/Common/BaseSystemComponents");
        if (!CommonUI.Validation()) Make("System/CommonUI");
        if (!NavigationHelper.Validation()) Make("System/Navigator");
        base.Created();
        NavigationHelper.AddLoadSetting(GetComponent<NavigationLoadSetting>()!);
    }

    protected override void Destroyed()
    {
        NavigationHelper.RemoveLoadSetting(GetComponent<NavigationLoadSetting>()!);
        base.Destroyed();
    }

    private static void Make(string template) => BuiltIn.Load<SceneObject>(template)!.Instantiate();

    protected override void Opened()
    {
        OnyrConst.Setup(new()
        {
            max_value = new() { goods = new() { coin = 99_999, money = 99_999_999, soul = 9_999_999 } },
            deck = new(),
            unit = new() { limit_break = new() },
            weapon = new() { limit_break = new() },
        });
    }
}
