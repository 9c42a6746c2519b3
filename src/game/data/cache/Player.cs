namespace ONYR.Data.DataCache;

/// <summary>
/// What the client knows of one player's account. Answers of the server replace its lists; records that are new
/// are computed again, those that stayed are not.
/// </summary>
public sealed partial class Player
{
    public UserPlayerStatus? Status { get; set; }
    public List<UserDeckData>? DeckDataList { get; set; }
    public List<UserUnitData>? UnitDataList { get; set; }
    public List<UserWeaponData>? WeaponDataList { get; set; }

    /// <summary>The weapons that every player has from the start.</summary>
    public List<UserWeaponData>? InitialWeaponDataList { get; set; }
    public UserMaterialItemListData? MaterialItemData { get; set; }
    public List<GetPresentListResponseData.UserPresentData>? PresentDataList { get; set; }
    public List<UserLiteData>? FriendList { get; set; }

    /// <summary>Set when a friend was won or lost in the chat, until the friend list has shown it.</summary>
    public bool IsFriendStatusUpdateInChat;

    /// <summary>The levels of the main weapon and unit as a raid room tells them.</summary>
    public int MatchingWeaponLevel { get; set; }
    public int MatchingUnitLevel { get; set; }

    public List<ClientDeckData>? ClientDeckDataList { get; set; }
    public List<ClientUnitData>? ClientUnitDataList { get; set; }
    public List<ClientWeaponData>? ClientWeaponDataList { get; set; }

    // Look-ups

    public UserUnitData? GetUnitData(int userUnitId) => UnitDataList!.Find(unit => unit.user_unit_id == userUnitId);
    public UserWeaponData? GetWeaponData(int userWeaponId) => WeaponDataList!.Find(weapon => weapon.user_weapon_id == userWeaponId);

    public UserWeaponData? GetInitialWeaponData(int weaponTypeId) =>
        InitialWeaponDataList!.Find(weapon => MasterData.Weapon[weapon.weapon_id].weapon_type_id == weaponTypeId);

    public UserDeckData? GetDeckData(int deckNumber) => DeckDataList?.Find(deck => deck.deck_number == deckNumber);

    /// <summary>The deck in use, else the first one.</summary>
    public UserDeckData? GetCurrentDeckData() =>
        DeckDataList is null ? null : GetDeckData(Status!.current_deck_number) ?? DeckDataList.FirstOrDefault();

    public GetPresentListResponseData.UserPresentData? GetPresentData(int userPresentId) =>
        PresentDataList!.Find(present => present.user_present_id == userPresentId);

    /// <summary>From either list: arousals also take what the beasts leave behind.</summary>
    public UserMaterialItemListData.ItemData? GetMaterialItem(int materialItemId) =>
        (MaterialItemData?.other_item_list ?? []).Concat(MaterialItemData?.drenn_item_list ?? [])
            .FirstOrDefault(item => item.material_item_id == materialItemId);

    public bool IsEquipWeapon(int userWeaponId) => DeckDataList!.Exists(deck => deck.IsEquipWeapon(userWeaponId));

    /// <summary>Only as a main unit.</summary>
    public bool IsEquipUnit(int userUnitId) => DeckDataList!.Exists(deck => deck.main_user_unit_id == userUnitId);

    public bool IsFriend(int userId) =>
        FriendList is not null && userId != Status?.user_id && FriendList.Exists(friend => friend.user_id == userId);

    // Changes

    public void AddUnitData(UserUnitData userUnit)
    {
        if (GetUnitData(userUnit.user_unit_id) is null) UnitDataList!.Add(userUnit);
        else Debug.LogWarning("追加対象の武将は既に存在しています！");
    }

    /// <summary>A stand-in until the server's list comes.</summary>
    /// <param name="experience">Taken as the level.</param>
    public UserUnitData AddUnitData(int masterUnitId, int experience, int limitBreakLevel)
    {
        var unit = UserUnitData.CreateTemporary(masterUnitId, experience, limitBreakLevel);
        AddUnitData(unit);
        return unit;
    }

    public void AddWeaponData(UserWeaponData userWeapon)
    {
        if (GetWeaponData(userWeapon.user_weapon_id) is null) WeaponDataList!.Add(userWeapon);
        else Debug.LogWarning("追加対象の武器は既に存在しています！");
    }

    /// <summary>A stand-in until the server's list comes.</summary>
    public UserWeaponData AddWeaponData(int masterWeaponId)
    {
        var weapon = UserWeaponData.CreateTemporary(masterWeaponId, level: 0, forgingLevel: 0, limitBreakLevel: 0);
        AddWeaponData(weapon);
        return weapon;
    }

    /// <summary>Forgets weapons that were sold or used up, and computes the decks anew.</summary>
    public void RemoveWeaponData(int[] userWeaponIdArray)
    {
        foreach (var id in userWeaponIdArray)
        {
            if (GetWeaponData(id) is not { } weapon) continue;
            // A sub slot may keep its number: what is gone adds nothing there.
            foreach (var deck in DeckDataList!)
                if (deck.main_user_weapon_id == id) deck.main_user_weapon_id = 0;
            WeaponDataList!.Remove(weapon);
        }
        CacheClientDeckData(isSafe: false);
    }

    public void RemovePresentData(int userPresentId)
    {
        if (GetPresentData(userPresentId) is { } present) PresentDataList!.Remove(present);
    }

    /// <summary>Sets how many of an item are left; organizing drops items of which none is.</summary>
    public void UpdateMaterialItemPossessionInfo(int materialItemId, int amount, bool isOrganize)
    {
        if (GetMaterialItem(materialItemId) is not { } found) return;
        found.amount = amount;
        if (amount < 1 && isOrganize) OrganizeMaterialItems();
    }

    public void OrganizeMaterialItems()
    {
        if (MaterialItemData?.other_item_list is { } items) MaterialItemData.other_item_list = [.. items.Where(item => item.amount > 0)];
        if (MaterialItemData?.drenn_item_list is { } remains)
            MaterialItemData.drenn_item_list = [.. remains.Where(item => item.amount > 0)];
    }

    // Computed views

    public ClientUnitData GetClientUnitData(int userUnitId) =>
        Bind(ClientUnitDataList ??= [], view => view.UserUnitId == userUnitId, GetUnitData(userUnitId));

    public ClientWeaponData GetClientWeaponData(int userWeaponId) => GetClientWeaponData(GetWeaponData(userWeaponId));

    public ClientWeaponData GetClientWeaponData(UserWeaponData? userWeapon) =>
        Bind(ClientWeaponDataList ??= [], view => view.UserWeaponId == userWeapon?.user_weapon_id, userWeapon);

    public ClientDeckData GetClientDeckData(int deckNumber) =>
        Bind(ClientDeckDataList ??= [], view => view.DeckNumber == deckNumber, GetDeckData(deckNumber));

    /// <summary>Computes all units; a safe call leaves those alone whose record stayed.</summary>
    public void CacheClientUnitData(bool isSafe) =>
        UnitDataList!.ForEach(unit => GetClientUnitData(unit.user_unit_id).CalculateParameter(isSafe));
    public void CacheClientWeaponData(bool isSafe) =>
        WeaponDataList!.ForEach(weapon => GetClientWeaponData(weapon).CalculateParameter(isSafe));
    public void CacheClientDeckData(bool isSafe) =>
        DeckDataList!.ForEach(deck => GetClientDeckData(deck.deck_number).CalculateParameter(isSafe));

    private TView Bind<TView, TRecord>(List<TView> views, Predicate<TView> match, TRecord? record) where TView : ClientView<TRecord>, new()
        where TRecord : class
    {
        var view = views.Find(match);
        if (view is null) views.Add(view = new());
        view.SetReferense(record, this);
        return view;
    }
}
