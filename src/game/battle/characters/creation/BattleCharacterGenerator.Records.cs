/*
 * Turns a unit into a record that can be sent through a room, and turns such records back into
 * characters. GetPlayerDataToRealtime writes the record of the local player's unit.
 * CreateCharaToRealtimeAsync reads the type in a record and lets ReadPlayer or ReadEnemy check the
 * rest; they return a creation to run, or null if something is missing. Writer and reader have to
 * agree on keys and value types, so change them together.
 */
using EnemyKey = ONYR.Network.Realtime.CreateEnemyRealtimeViewKey;
using PlayerKey = ONYR.Network.Realtime.CreatePlayerRealtimeViewKey;

namespace ONYR.UI.Utility.Battle;

// In a room every client makes every member's unit, the own one too, from a record that its owner has written.
public sealed partial class BattleCharacterGenerator
{
    /// <summary>
    /// These numbers travel in the records, so all clients of a room must give them the same
    /// meaning. A record without a type reads as 0, which matches neither.
    /// </summary>
    private const int PlayerRecord = 1, EnemyRecord = 2;

    /// <param name="position">x and z of where it starts.</param>
    public static object?[] GetPlayerDataToRealtime(BattleDeckData deckData, ClientDeckData clientDeck, Vector2 position, Vector2 angle)
    {
        var status = clientDeck.GetBattleStatus();
        // The reader refuses a record that lacks the ability array, so a unit without abilities
        // sends an empty one.
        return [new RealtimeTable
        {
            [RealtimeViewKeyData.CREATE_CHARA_TYPE_KEY] = PlayerRecord,
            [Key(PlayerKey.REALTIME_USER_ID)] = RealtimeNetwork.LocalPlayer.ID,
            [Key(PlayerKey.UNIT_ID)] = deckData.unitId,
            [Key(PlayerKey.HP)] = status.Hp,
            [Key(PlayerKey.OFFENSE)] = status.Offense,
            [Key(PlayerKey.DEFENSE)] = status.Defense,
            [Key(PlayerKey.SPIRITUAL)] = status.Special,
            [Key(PlayerKey.WEAPON_ID)] = deckData.weaponId,
            [Key(PlayerKey.SKILL_PARAMETER_ID_1)] = deckData.skillParameterId1,
            [Key(PlayerKey.SKILL_PARAMETER_ID_2)] = deckData.skillParameterId2,
            [Key(PlayerKey.SKILL_PARAMETER_ID_3)] = deckData.skillParameterId3,
            [Key(PlayerKey.POSITION)] = position,
            [Key(PlayerKey.ANGLE)] = angle,
            [Key(PlayerKey.ABILITY_ID_ARRAY)] = (clientDeck.AbilityDataList ?? []).Select(ability => ability.ability_id).ToArray(),
        }];
    }

    /// <summary>Makes the character of a record, and hangs the room's object below it. A malformed record makes nobody.</summary>
    public IEnumerator CreateCharaToRealtimeAsync(RealtimeView view, RealtimeTable data, Action<BattleCharacterController>? callBack)
    {
        BattleCharacterController? character = null;
        var creation = data.Get(RealtimeViewKeyData.CREATE_CHARA_TYPE_KEY, 0) switch
        {
            PlayerRecord => ReadPlayer(data, made => character = made),
            EnemyRecord => ReadEnemy(data, made => character = made),
            _ => null,
        };
        if (creation is null) Debug.LogError("The record of a character of the room is malformed.");
        else yield return StartRoutine(creation);
        if (!character.Exists()) yield break;
        if (!view.Exists())
        {
            // Its member has left meanwhile.
            character.SceneObject.Destroy();
            yield break;
        }
        // Enemy records are placed by the same player key, and stand at the origin if they lack
        // it. A position of (3, -5) becomes (3, 0, -5).
        var place = data.Get(Key(PlayerKey.POSITION), Vector2.Zero);
        character.Transform.Position = new(place.X, 0, place.Y);
        view.Transform.ResetFrame(character.SceneObject);
        callBack?.Invoke(character);
    }

    private static string Key<T>(T key) where T : struct, Enum => RealtimeViewKeyData.GetRealtimeViewKey(key);

    private IEnumerator? ReadPlayer(RealtimeTable data, Action<BattlePlayerController> callBack)
    {
        var isWhole = data.TryGet(Key(PlayerKey.ABILITY_ID_ARRAY), out int[]? abilityIds)
            && data.TryGet(Key(PlayerKey.POSITION), out Vector2 _);
        var (member, unitId) = (Read(PlayerKey.REALTIME_USER_ID), Read(PlayerKey.UNIT_ID));
        var status = new ClientDeckData.BasicStatus(Read(PlayerKey.HP), Read(PlayerKey.OFFENSE), Read(PlayerKey.DEFENSE),
            Read(PlayerKey.SPIRITUAL));
        var deck = new BattleDeckData(null, unitId)
        {
            weaponId = Read(PlayerKey.WEAPON_ID),
            skillParameterId1 = Read(PlayerKey.SKILL_PARAMETER_ID_1),
            skillParameterId2 = Read(PlayerKey.SKILL_PARAMETER_ID_2),
            skillParameterId3 = Read(PlayerKey.SKILL_PARAMETER_ID_3),
        };
        // This has to come after the last Read, since each of them can clear isWhole. A unit with
        // less than 1 HP is refused as well.
        if (!isWhole || status.Hp < 1) return null;
        // Ability ids that this client's master data doesn't know are dropped without failing the
        // record.
        if (abilityIds is { Length: > 0 }) deck.abilityList = [.. abilityIds.Select(MasterData.Ability.Get).OfType<MasterAbilityData>()];

        // The deck belongs to a player of its own, who has nothing but this unit.
        var owner = new Player { UnitDataList = [new() { unit_id = unitId }] };
        // The strength is taken from the record as its owner worked it out, not computed again
        // here.
        var clientDeck = new ClientDeckData(new UserDeckData(), owner) { DeckStatus = status };
        // A member who can't be found in the room doesn't stop the creation; the unit is just
        // called Player.
        var name = RealtimeNetwork.FindPlayer(member) is { } player ? "Player_" + player.NickName : "Player";
        return CreatePlayerCharaAsync(unitId, deck, null, name, callBack, clientDeck);

        int Read(PlayerKey key)
        {
            // The &= keeps an earlier failure and still reads the value, so one missing key spoils
            // the whole record.
            isWhole &= data.TryGet(Key(key), out int value);
            return value;
        }
    }

    /// <summary>
    /// Enemy 12 with status 3 is named Enemy_12_3. If either id is missing, the result is null and
    /// the caller logs it.
    /// </summary>
    private IEnumerator? ReadEnemy(RealtimeTable data, Action<BattleEnemyController> callBack) =>
        data.TryGet(Key(EnemyKey.ENEMY_ID), out int enemyId) && data.TryGet(Key(EnemyKey.ENEMY_STATUS_ID), out int statusId)
            ? CreateEnemyCharaAsync(enemyId, null, $"Enemy_{enemyId}_{statusId}", callBack, statusId)
            : null;
}
