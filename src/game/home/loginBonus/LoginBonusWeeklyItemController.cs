namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>The prize of one week of a long bonus. It turns grey once the player has it.</summary>
public sealed class LoginBonusWeeklyItemController : LoginBonusItemBase
{
    public void Setup(int keyGoodsTypeId, int keyGoodsId, bool isAlreadyGetItem, Action? onNormalPress)
    {
        Take(keyGoodsTypeId, keyGoodsId, isAlreadyGetItem, onNormalPress);
        ShowPicture(() => Picture.SetTextureColor(isAlreadyGetItem ? new(0.5f, 0.5f, 0.5f) : Colour.White));
    }
}
