namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The weapons that the player means to sell, in the order of their choice.</summary>
public sealed class ClientWeaponSaleData : ClientWeaponDataBase, IEnhancement
{
    private readonly List<UserWeaponData> saleWeaponList = new(WeaponConst.Sale.SALE_COUNT_MAX);

    public int SaleMoney { get; private set; }
    public UserWeaponData[] SaleWeaponArray => [.. saleWeaponList];
    public int SelectCount => saleWeaponList.Count;
    public bool IsFull => SelectCount >= WeaponConst.Sale.SALE_COUNT_MAX;
    public Cost Cost => new();

    /// <summary>Asked again at the last moment, since a weapon can be locked while it is chosen.</summary>
    public bool IsAllowed => SelectCount > 0 && saleWeaponList.TrueForAll(CanSell);

    public static bool CanSell(UserWeaponData weapon) => EnhancementRules.IsSpare(weapon, Player.DeckDataList!);

    public int FindWeaponIndex(int userWeaponId) => saleWeaponList.FindIndex(weapon => weapon.user_weapon_id == userWeaponId);

    /// <param name="isCalculation">False leaves the sum to a later <see cref="CalculateMoney"/>. Nobody does so at present.</param>
    public bool AddWeapon(int userWeaponId, bool isCalculation)
    {
        if (IsFull || FindWeaponIndex(userWeaponId) >= 0 || Player.GetWeaponData(userWeaponId) is not { } weapon) return false;
        saleWeaponList.Add(weapon);
        if (isCalculation) CalculateMoney();
        return true;
    }

    public bool RemoveWeapon(int userWeaponId, bool isCalculation)
    {
        if (saleWeaponList.RemoveAll(weapon => weapon.user_weapon_id == userWeaponId) == 0) return false;
        if (isCalculation) CalculateMoney();
        return true;
    }

    /// <summary>Takes a chosen weapon out, and another in. True when that changed anything.</summary>
    public bool SelectWeapon(int userWeaponId, bool isCalculation) =>
        RemoveWeapon(userWeaponId, isCalculation) || AddWeapon(userWeaponId, isCalculation);

    public void ClearSaleWeapons()
    {
        saleWeaponList.Clear();
        CalculateMoney();
    }

    public void CalculateMoney() => SaleMoney = saleWeaponList.Sum(Prices.WeaponSale);

    public ApiCall CreateRequest()
    {
        int[] ids = [.. saleWeaponList.Select(weapon => weapon.user_weapon_id)];
        return WeaponApiClient.ExecuteWeaponSale(new() { sale_user_weapon_id_list = ids }, answer =>
        {
            Player.RemoveWeaponData(ids);
            Player.Status!.money = answer.money;
            ClearSaleWeapons();
        });
    }
}
