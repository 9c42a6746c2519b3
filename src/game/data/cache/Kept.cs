/*
 * Adds lookups, copies, resets and checks to the account, its records and their computed views,
 * and keeps the state of a session in UserData. Friends and raid helpers arrive as loose records,
 * from which GetPlayer builds an account on first use and then returns that same account. The
 * lookups on Player search lists that must have been loaded before. Many copies made here are
 * shallow: the list or object is new, but the entries inside are shared.
 */
namespace ONYR.Data.DataCache;

public partial class ClientDeckData
{
    public partial class BasicStatus
    {
        /// <summary>Each value is cut to a whole number.</summary>
        public void AddStatus(BasicCoefficientStatus addStatus)
        {
            // The cast drops the fraction toward zero, so 2.9 adds 2 and -2.9 adds -2. Total stays
            // as it was until CalculateTotal runs.
            Hp += (int)addStatus.Hp;
            Offense += (int)addStatus.Offense;
            Defense += (int)addStatus.Defense;
            Special += (int)addStatus.Special;
        }
    }

    public sealed class BasicCoefficientStatus
    {
        public float Hp, Offense, Defense, Special;

        public void Reset() => Hp = Offense = Defense = Special = 0;
    }
}

public partial class ClientAbilitySlotData
{
    /// <summary>
    /// Puts the lists back to null rather than emptying them. The owner type has no setter and
    /// stays as it was constructed.
    /// </summary>
    public void Clear()
    {
        OwnerId = 0;
        UseSlotList = null;
        AbilityList = null;
    }
}

public partial class ClientDeckData
{
    public UserDeckData? userDeck => Record;
}

public partial class ClientUnitData
{
    /// <summary>
    /// Needs a calculation first: Level and MaxLevel both start at 0, so before that the answer is
    /// true.
    /// </summary>
    public bool IsMaxLevel => IsUnitLevelMax(Level);
    public bool IsUnitLevelMax(int level) => level >= MaxLevel;
}

public partial class ClientWeaponData
{
    public UserWeaponData? userWeapon => Record;
    /// <summary>
    /// Stays 0 until the weapon has been calculated.
    /// </summary>
    public int TotalParameter => Status.Total;
    public bool IsMaxLevel(int level) => level >= MaxLevel;
}

/// <summary>A friend with the account that its records make.</summary>
public sealed class UserFriendData
{
    public UserPlayerStatus? user_status;
    public UserDeckData? deck;
    public UserUnitData? unit;
    public UserWeaponData[]? weapon_list;
    public Player? Player;

    public Player GetPlayer()
    {
        if (Player is not null) return Player;
        // The account holds this one deck only, so the status must name its number as the current
        // one. This writes into the friend's own status record.
        user_status!.current_deck_number = deck!.deck_number;
        Player = new() { Status = user_status, DeckDataList = [deck], UnitDataList = [unit!], WeaponDataList = [.. weapon_list ?? []] };
        // The account is kept in the field before its deck is cached, so later calls return at the
        // top and don't repeat this step.
        Player.CacheClientDeckData(false);
        return Player;
    }
}

/// <summary>A raid helper with the account that its records make.</summary>
public sealed class UserHelperData
{
    public int user_friend_id;
    public UserPlayerStatus? user_status;
    public UserDeckData? deck;
    public UserUnitData? unit;
    public UserWeaponData[]? weapon_list;
    public Player? Player;

    /// <summary>
    /// Unlike a friend's account, this one keeps the deck number that the status came with, and no
    /// deck is cached here.
    /// </summary>
    public Player GetPlayer() =>
        Player ??= new() { Status = user_status, DeckDataList = [deck!], UnitDataList = [unit!], WeaponDataList = [.. weapon_list ?? []] };
}

public partial class Player
{
    public List<UserPresentHistoryData>? PresentHistoryDataList { get; set; }
    public List<GetHomeDataResponseData.UserHomeLoginBonusData>? LoginBonusList { get; set; }
    public List<UserGoodsData>? BattleBoostItemDataList { get; set; }
    public List<UserFriendData>? ReceivedFriendRequestList { get; set; }
    public List<UserFriendData>? BlackList { get; set; }
    public UserStatusRecords? PlayRecords { get; set; }

    /// <summary>
    /// Removes all presents that match, and none is no error.
    /// </summary>
    public void RemovePresentData(Predicate<GetPresentListResponseData.UserPresentData> match) => PresentDataList!.RemoveAll(match);

    /// <summary>The two halves of <see cref="MaterialItemData"/>. They hold its very entries, so they never lag behind it.</summary>
    public List<UserMaterialItemListData.ItemData> DrennItemDataList
    {
        // Each read makes a new list, so adding to or removing from it doesn't change the account.
        // Assign the changed list back for that; a change to an entry itself does show in the
        // account.
        get => [.. MaterialItemData?.drenn_item_list ?? []];
        // Creates the material data if the account has none yet, and stores a copy of the list, so
        // the caller may go on using its own.
        set => (MaterialItemData ??= new()).drenn_item_list = [.. value];
    }

    public List<UserMaterialItemListData.ItemData> OtherItemDataList
    {
        get => [.. MaterialItemData?.other_item_list ?? []];
        set => (MaterialItemData ??= new()).other_item_list = [.. value];
    }

    public UserUnitData? GetUnitDataFromMasterId(int masterUnitId) => UnitDataList!.Find(unit => unit.unit_id == masterUnitId);
    public UserUnitData? SearchUnitData(Predicate<UserUnitData> match) => UnitDataList!.Find(match);

    /// <summary>
    /// Where several weapons share the master id, the first in list order is returned, and null if
    /// there is none.
    /// </summary>
    public UserWeaponData? GetWeaponDataFromMasterId(int masterWeaponId) =>
        WeaponDataList!.Find(weapon => weapon.weapon_id == masterWeaponId);

    public UserWeaponData? SearchWeaponData(Predicate<UserWeaponData> match) => WeaponDataList!.Find(match);

    public UserPresentHistoryData? GetPresentHistoryData(int userPresentId) =>
        PresentHistoryDataList!.Find(present => present.user_present_id == userPresentId);

    public GetHomeDataResponseData.UserHomeLoginBonusData? GetLoginBonusData(int userloginBonusId) =>
        LoginBonusList!.Find(bonus => bonus.login_bonus_id == userloginBonusId);

    /// <summary>
    /// The two accounts get separate lists but share the records: adding a unit to one leaves the
    /// other alone, while raising a unit's level shows in both.
    /// </summary>
    public void DuplicateUnitList(Player src) => UnitDataList = [.. src.UnitDataList!];
    public void DuplicateWeaponList(Player src) => WeaponDataList = [.. src.WeaponDataList!];

    public void DeckValidationCheck(UserDeckData userDeck)
    {
        // An id of 0 means that the main slot is empty, which passes. Any other id must belong to
        // this account, which the unit and weapon lists decide.
        if (userDeck.main_user_unit_id != 0 && GetUnitData(userDeck.main_user_unit_id) is null)
            throw new GeneralException(StatusCode.INVALID_UNIT_DATA, ErrorHandleType.COMMON,
                $"ユーザーID：{Status!.user_id}\n user_unit_id に設定されている武将を所持していません");
        if (userDeck.main_user_weapon_id != 0 && GetWeaponData(userDeck.main_user_weapon_id) is null)
            throw new GeneralException(StatusCode.INVALID_WEAPON_DATA, ErrorHandleType.COMMON,
                $"ユーザーID：{Status!.user_id}\nuser_weapon_id に設定されている武器を所持していません");
    }

    /// <summary>
    /// The first deck that fails ends the check with its exception, so later decks aren't looked
    /// at.
    /// </summary>
    public void DeckListValidationCheck() => DeckDataList!.ForEach(DeckValidationCheck);
}

public static partial class UserData
{
    public const int DECK_NUMBER_MIN = 1;

    [PerWorld] public static partial Player TempPlayer { get; private set; }
    /// <summary>Messages by group and id.</summary>
    [PerWorld] public static partial Dictionary<int, Dictionary<int, UserChatMessageData>> GroupMessageDict { get; set; }
    [PerWorld] public static partial List<ProductListResponseData.UserProductData>? ProductList { get; set; }
    /// <summary>
    /// Starts at 1, the same area that Initialize selects again.
    /// </summary>
    [PerWorld(1)] public static partial int SelectAreaId { get; set; }
    [PerWorld] public static partial int SelectStageId { get; set; }
    [PerWorld] public static partial int SelectGetUserGoodsTypeId { get; set; }
    [PerWorld] public static partial int SelectWeaponId { get; set; }
    [PerWorld] public static partial int CurrentMatchingNumberID { get; set; }
    [PerWorld(RarityFlag.ALL)] public static partial RarityFlag SelectUnitRarityFilter { get; set; }
    [PerWorld] public static partial UserGachaData? CurrentGacha { get; set; }
    [PerWorld] public static partial bool isMaintenance { get; set; }
    [PerWorld] public static partial PresentReceiveInformation? PresentReceiveInfo { get; set; }
    [PerWorld] public static partial bool IsFirstLoginBonus { get; set; }

    /// <summary>Begins with an empty account, as a new game does.</summary>
    public static void Initialize()
    {
        (Player, TempPlayer) = (new(), new());
        (SelectAreaId, SelectUnitRarityFilter, IsMoviePlayed) = (1, RarityFlag.ALL, false);
    }

    public static bool IsContainsPlayer(int userId) => otherPlayers.ContainsKey(userId);
    public static bool IsContainsPlayer(Player player) => IsContainsPlayer(player.Status!.user_id);

    /// <summary>
    /// Gives null for an unknown product; the product list must have been loaded.
    /// </summary>
    public static ProductListResponseData.UserProductData? GetProductData(string productId) =>
        ProductList!.Find(product => product.product_id == productId);
}

public partial class UserDeckData
{
    /// <summary>A copy that shares the sub slots.</summary>
    public UserDeckData Clone() => (UserDeckData)MemberwiseClone();
}

public partial class UserLiteData
{
    /// <summary>The computed values of the unit that the profile shows.</summary>
    public ClientUnitData GetClientUnitData()
    {
        // Computed once and then kept, so changes to the profile's unit fields after the first
        // call don't show in the result.
        if (client_unit is null)
        {
            // A unit view doesn't calculate without an owner, so an empty account stands in as
            // one.
            client_unit = new(UserUnitData.CreateTemporary(unit_id, unit_level, unit_limit_break_level), new Player());
            client_unit.CalculateParameter(true);
        }
        return client_unit;
    }

    public UserLiteData Clone()
    {
        var copy = (UserLiteData)MemberwiseClone();
        // The copied reference is dropped so that the copy computes a view from its own unit
        // fields instead of sharing this one's.
        copy.client_unit = null;
        copy.last_modified_datetime = default;
        return copy;
    }
}

public partial class UserGoodsData
{
    /// <summary>
    /// Only the amount changes; what kind of goods the entry describes stays.
    /// </summary>
    public void Rewrite(int amount) => this.amount = amount;
    public void Rewrite(UserGoodsData other) => amount = other.amount;
}

public partial class UserUnitData
{
    public void InitializeParameter()
    {
        limit_break_level = 1;
        level = 1;
        favorite_flag = false;
    }
}

public partial class UserWeaponData
{
    /// <summary>
    /// Resets forging and the favorite mark only; level and limit break level keep their values,
    /// unlike with a unit.
    /// </summary>
    public void InitializeParameter()
    {
        forging_level = 1;
        favorite_flag = false;
    }
}

public partial class ClientView<TRecord>
{
    /// <summary>
    /// Calculates even if the same record was computed before, which a record changed in place
    /// needs. With a null record nothing is computed and the earlier values remain.
    /// </summary>
    public void CalculateParameter(TRecord? record, Player? owner)
    {
        SetReferense(record, owner);
        CalculateParameter(isSafe: false);
    }
}
