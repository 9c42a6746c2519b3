namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Makes the units of a raid one at a time: the user's own first, then the other members' as they came. Allies have a queue of their own.
/// </summary>
public sealed class BattlePlayerMultiLoader : ComponentBase
{
    // Who is still to be made, by the number of their order; the first entry has its turn.
    private readonly OrderedDictionary<int, int> createOrderRealtimeUserIdDictionary = [];
    private readonly OrderedDictionary<int, BattleNpcUnitData> createOrderNpcUnitDataDictionary = [];
    private bool isLoadedUserPlayer;

    private static BattleCharacterGenerator Generator => BattleCharacterGenerator.Instance;

    /// <summary>Calls back only when the unit could be made and its member is still there.</summary>
    public IEnumerator CreatePlayerCharacter(int realtimeUserId, RealtimeView view, RealtimeTable data,
        Action<BattlePlayerController>? callBack)
    {
        var orders = createOrderRealtimeUserIdDictionary;
        var (order, isOwn) = (AddCreateOrder(realtimeUserId), realtimeUserId == RealtimeNetwork.LocalPlayer.ID);
        BattlePlayerController? player = null;
        try
        {
            while (!isOwn && IsPending() && !(isLoadedUserPlayer && orders.IndexOf(order) == 0)) yield return null;
            if (!IsPending()) yield break;
            yield return Generator.StartRoutine(Generator.CreateCharaToRealtimeAsync(view, data,
                made => player = made as BattlePlayerController));
        }
        finally
        {
            if (IsPending()) RemoveCreateOrder(order);
            isLoadedUserPlayer |= isOwn;
        }
        if (player.Exists()) callBack?.Invoke(player);

        // The number of a member who has left may be somebody else's by now.
        bool IsPending() => orders.TryGetValue(order, out var member) && member == realtimeUserId;
    }

    public IEnumerator CreateNpcCharacter(BattleNpcUnitData npcUnitData, Action<BattlePlayerController>? callBack)
    {
        var (order, deck) = (AddCreateNpcOrder(npcUnitData), npcUnitData.BattleDeck);
        BattlePlayerController? ally = null;
        try
        {
            while (createOrderNpcUnitDataDictionary.IndexOf(order) > 0) yield return null;
            yield return Generator.StartRoutine(Generator.CreateNpcCharaAsync(deck.unitId, npcUnitData.AIID, deck, npcUnitData.ClientDeck,
                made => ally = made));
        }
        finally { RemoveCreateNpcOrder(order); }
        if (!ally.Exists()) yield break;
        ally.PlayerParameter.NpcSettingId = npcUnitData.SettingId;
        callBack?.Invoke(ally);
    }

    public IEnumerator WaitCreateAllPlayerCharacter()
    {
        while (createOrderRealtimeUserIdDictionary.Count > 0) yield return null;
    }

    public IEnumerator WaitCreateNpcCharacter(int waveNumber)
    {
        while (createOrderNpcUnitDataDictionary.Values.Any(ally => ally.AppearanceWaveNumber == waveNumber)) yield return null;
    }

    /// <summary>A member has left; the others no longer wait for its unit.</summary>
    public void RemoveRealtimeUserId(int realtimeUserId)
    {
        var place = createOrderRealtimeUserIdDictionary.Values.ToList().IndexOf(realtimeUserId);
        if (place >= 0) createOrderRealtimeUserIdDictionary.RemoveAt(place);
    }

    public int AddCreateOrder(int realtimeUserId) => AddOrder(createOrderRealtimeUserIdDictionary, realtimeUserId);
    public int AddCreateNpcOrder(BattleNpcUnitData npcUnitData) => AddOrder(createOrderNpcUnitDataDictionary, npcUnitData);
    public void RemoveCreateOrder(int orderNumber) => createOrderRealtimeUserIdDictionary.Remove(orderNumber);
    public void RemoveCreateNpcOrder(int orderNumber) => createOrderNpcUnitDataDictionary.Remove(orderNumber);

    /// <summary>Takes the smallest number that is free.</summary>
    private static int AddOrder<T>(OrderedDictionary<int, T> orders, T what)
    {
        var number = 0;
        while (!orders.TryAdd(number, what)) number++;
        return number;
    }
}
