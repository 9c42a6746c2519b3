/*
 * Builds the profile that others see of a player. Find decides by the id alone: ids in the
 * neighbours' range are answered from a fixed list and the master tables, all others from the
 * stored status, the current deck and its main unit and weapon. NeighboursDeck starts from the
 * same neighbour's profile, so deck and profile agree. Nothing here saves, though reading a
 * player's profile may change the battle type in the status object.
 */
namespace ONYR.Server.Players;

/// <summary>
/// What players see of each other: everybody with an account here, and a few neighbours who belong to the game.
/// Neighbours never sign in, and never come to a raid.
/// </summary>
internal sealed class Profiles(Store store)
{
    /// <summary>
    /// With eight rows the neighbours have the ids 100000001 to 100000008. Find tests this range
    /// first, so an account with such an id would never be shown.
    /// </summary>
    private const int FirstNeighbour = 100_000_001;

    /// <summary>
    /// A row's position gives the neighbour its id and picks its unit and weapon, so a row put in
    /// between changes all that follow; add new ones at the end. The rank also serves as level of
    /// unit and weapon.
    /// </summary>
    private static readonly (string Name, string Comment, int Rank)[] neighbours =
    [
        ("筆屋おとめ", "町の筆屋。合戦には出ません。", 12),
        ("寝坊のゲンタ", "町の者。合戦の日は寝坊です。", 8),
        ("雨宿り", "町の軒下。合戦には行きません。", 21),
        ("墨まみれ", "町の墨師。合戦より洗濯です。", 34),
        ("カワセミ", "町の釣り人。合戦より、魚。", 17),
        ("一刀彫り", "町の彫師。合戦の話だけ聞きます。", 45),
        ("おにぎり三つ", "町のめし屋。合戦のあとにどうぞ。", 5),
        ("夜なべの月", "町の灯り番。合戦には出ません。", 58),
    ];

    public static IEnumerable<int> Neighbours => Enumerable.Range(FirstNeighbour, neighbours.Length);

    /// <summary>
    /// Must hold before an id is given to NeighboursDeck, which turns it into an array index
    /// without a test of its own.
    /// </summary>
    public static bool IsNeighbour(int id) => id >= FirstNeighbour && id < FirstNeighbour + neighbours.Length;

    /// <summary>None when nobody has the id.</summary>
    public FriendData? Find(int id) =>
        IsNeighbour(id) ? Neighbour(id - FirstNeighbour) : store.Find<UserPlayerStatus>(id) is { } status ? Of(status) : null;

    /// <summary>Until players choose a battle type, and while it is on automatic, it is that of their main unit.</summary>
    public void FollowMainUnit(UserPlayerStatus status)
    {
        // Type 0 means that none was chosen. The flag stays set in the passed object, so later
        // calls go on following the main unit even though the type is no longer 0.
        status.auto_battle_type_flag |= status.main_battle_type_id == 0;
        if (!status.auto_battle_type_flag) return;
        var deck = store.Find<UserDeckData>(status.user_id, status.current_deck_number);
        var unit = new Possessions(store, status.user_id).Unit(deck?.main_user_unit_id ?? 0);
        status.main_battle_type_id = unit is null ? (int)BattleType.ATTACKER : MasterData.Unit[unit.unit_id].battle_type_id;
    }

    private FriendData Of(UserPlayerStatus status)
    {
        // Has to run before the profile is filled, which copies the battle type.
        FollowMainUnit(status);
        var goods = new Possessions(store, status.user_id);
        var deck = store.Find<UserDeckData>(status.user_id, status.current_deck_number);
        var unit = goods.Unit(deck?.main_user_unit_id ?? 0);
        var weapon = goods.Weapon(deck?.main_user_weapon_id ?? 0);
        // Without a deck, unit and weapon count as level 0: at rank 10 the power is 400 + 150 =
        // 550.
        return new()
        {
            user_id = status.user_id,
            name = status.name,
            rank = status.rank,
            comment = status.comment,
            last_login_time = status.last_login_time,
            friend_number = Friends.CountOf(store, status.user_id),
            main_battle_type_id = status.main_battle_type_id,
            total_power = Power(unit?.level ?? 0, weapon?.level ?? 0, status.rank),
            unit_data = new() { unit_id = unit?.unit_id ?? 0, level = unit?.level ?? 0, limit_break_level = unit?.limit_break_level ?? 0 },
            weapon_data = weapon is null ? new() { ability_list = [] } : Shown(weapon),
        };
    }

    /// <summary>The factors only make neighbours differ.</summary>
    private static FriendData Neighbour(int index)
    {
        var (name, comment, rank) = neighbours[index];
        var units = MasterData.Unit.Values.Where(unit => unit.base_unit_id == unit.unit_id).ToList();
        // The remainder keeps the pick inside the table: with 10 base units, index 2 gives 13 % 10
        // = 3. The same table gives the same unit each time, but an empty one throws.
        var unit = units[(index * 5 + 3) % units.Count];
        var weapons = MasterData.Weapon.Values.Where(row => row.weapon_type_id == unit.weapon_type_id
            && !EnhancementRules.IsSaleOnly(row.weapon_id)).ToList();
        var weapon = weapons[(index * 3 + 2) % weapons.Count];
        // Levels are the rank, capped by what the rarity allows, while the power counts with the
        // uncapped rank.
        return new()
        {
            user_id = FirstNeighbour + index,
            name = name,
            rank = rank,
            comment = comment,
            friend_number = 3 + index * 2,
            main_battle_type_id = unit.battle_type_id,
            total_power = Power(rank, rank, rank),
            unit_data = new()
            {
                unit_id = unit.unit_id,
                level = Math.Min(rank, MasterData.Rarity.Get(unit.rarity_id).unit_max_level),
                limit_break_level = 1
            },
            weapon_data = Shown(UserWeaponData.Create(1, weapon.weapon_id,
                Math.Min(rank, MasterData.Rarity.Get(weapon.rarity_id).weapon_max_level), forgingLevel: 1, limitBreakLevel: 1,
                Possessions.AbilitiesOf(weapon.weapon_id))),
        };
    }

    /// <summary>
    /// The ids of 1 only tie the deck to the single unit and weapon beside it; they name nothing in
    /// the store.
    /// </summary>
    public static GetOtherUserMainDeckResponseData NeighboursDeck(int id)
    {
        var profile = Neighbour(id - FirstNeighbour);
        var (unit, weapon) = (profile.unit_data!, profile.weapon_data!);
        return new()
        {
            deck_data = new() { deck_number = 1, main_user_unit_id = 1, main_user_weapon_id = 1 },
            user_unit_list = [UserUnitData.Create(1, unit.unit_id, unit.level, unit.limit_break_level)],
            user_weapon_list =
            [
                UserWeaponData.Create(1, weapon.weapon_id, weapon.level, weapon.forging_level, weapon.limit_break_level,
                    Possessions.AbilitiesOf(weapon.weapon_id)),
            ],
        };
    }

    private static WeaponData Shown(UserWeaponData weapon) => new()
    {
        weapon_id = weapon.weapon_id,
        level = weapon.level,
        forging_level = weapon.forging_level,
        limit_break_level = weapon.limit_break_level,
        ability_list = [.. (weapon.ability_list ?? []).Select(ability =>
            new AbilityData { ability_id = ability.ability_id, slot_number = ability.slot_number, main_flag = ability.main_flag })],
    };

    /// <summary>A rough strength. No screen shows it at present.</summary>
    private static int Power(int unitLevel, int weaponLevel, int rank) => 400 + unitLevel * 95 + weaponLevel * 60 + rank * 15;
}
