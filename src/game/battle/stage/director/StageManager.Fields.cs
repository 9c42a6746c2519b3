namespace ONYR.Battle.Stage;

public sealed partial class StageManager
{
    /// <summary>The battle field that is shown and fought.</summary>
    public int currentBattleFieldIndex;

    /// <summary>The field that the next build shows, and its start points.</summary>
    public int nextBattleFieldIndex, nextPlayerSetPositionGroupIndex;

    /// <summary>The field that was current when the next one was chosen.</summary>
    public int prevBattleFieldIndex;

    /// <summary>Raised at the end of a field change.</summary>
    public event Action? ChangeBattleField;

    public int CurrWaveNumber => GetWaveNumber(currentBattleFieldIndex);

    /// <summary>The party came here from another field of the same wave.</summary>
    public bool IsWaveGoingOn => prevBattleFieldIndex != currentBattleFieldIndex && GetWaveNumber(prevBattleFieldIndex) == CurrWaveNumber;

    public int GetWaveNumber(int battleFieldIndex) => stageInformation.battleFieldDictionary[battleFieldIndex].data.waveNumber;

    /// <summary>Chooses the next field by its start points, and tells the room.</summary>
    public void SetNextPlayerSetPositionInformation(int groupIndex)
    {
        prevBattleFieldIndex = currentBattleFieldIndex;
        nextPlayerSetPositionGroupIndex = groupIndex;
        nextBattleFieldIndex = stageInformation.GetBattleFieldIndex(groupIndex);
        SendBattleFieldChange(nextBattleFieldIndex);
    }

    public void SendBattleFieldChange(int nextBattleFieldIndex)
    {
        if (!IsMulti || !StageSynchroManager.Validation()) return;
        if (RealtimeNetwork.IsMasterClient) StageSynchroManager.Instance.SendBattleFieldChangeData(OwnActorId, nextBattleFieldIndex);
        else StageSynchroManager.Instance.SendBattleFieldChangeDataToHost(OwnActorId, nextBattleFieldIndex);
    }

    /// <summary>Hides the current field, then builds and shows the next with its light and weather.</summary>
    public IEnumerator BuildNextBattleField()
    {
        HideBattleField(currentBattleFieldIndex);
        RestSceneries();
        yield return stageLoadingUI!.ConstructBattleField(nextBattleFieldIndex);
        ShowNextBattleField();
        var shown = stageInformation.battleFieldDictionary[currentBattleFieldIndex].data;
        LightController.SetColor(shown.lightingType);
        EnvironmentController.SetEnvironment(shown.environmentTypeArray);
    }

    /// <summary>Begins to unpack what players will see there.</summary>
    public void ExpectScenery(int index) => PicturesAhead.Wake(SceneryOf(index));

    /// <summary>
    /// The pictures of the other fields need no memory: there is no way back, and the next ones are unpacked in time. Call it when some
    /// have been loaded, too.
    /// </summary>
    public void RestSceneries()
    {
        var seen = SceneryOf(nextBattleFieldIndex).Select(picture => picture.Data).ToHashSet();
        foreach (var picture in stageInformation.battleFieldDictionary.Keys.SelectMany(SceneryOf))
            if (!seen.Contains(picture.Data)) picture.Rest();
    }

    /// <summary>As far as it has been loaded.</summary>
    private IEnumerable<Texture> SceneryOf(int index)
    {
        foreach (var load in stageInformation.battleFieldDictionary[index].backgroundResourceLoadInfoArray)
        {
            if (stageInformation.resourceHistory.GetValueOrDefault(load.ResourceName)?.resource is not SceneObject template) continue;
            foreach (var ground in template.GetComponentsInChildren<MeshRenderer>(includeInactive: true))
                if (ground.Material.Exists() && ground.Material.Texture.Exists()) yield return ground.Material.Texture;
            foreach (var piece in template.GetComponentsInChildren<CutoutRenderer>(includeInactive: true))
                foreach (var sheet in piece.Atlas.Sheets) yield return sheet;
        }
    }

    public void ShowBattleField(int index, Action<int>? callback)
    {
        if (!stageInformation.battleFieldDictionary.TryGetValue(index, out var field)) return;
        field.controller.IsActive = true;
        callback?.Invoke(index);
    }

    public void HideBattleField(int index)
    {
        if (stageInformation.battleFieldDictionary.TryGetValue(index, out var field)) field.controller.IsActive = false;
    }

    public void ShowNextBattleField() => ShowBattleField(nextBattleFieldIndex, index => currentBattleFieldIndex = index);

    public void OnChangeBattleField() => ChangeBattleField?.Invoke();

    private FieldGraph Graph => new(stageInformation.transitionDataGroupList);

    /// <summary>All fields, the nearest to the start first.</summary>
    public List<int> CalcPrioritizedBattleFieldIndexQueue(int startBattleFieldIndex) =>
        [.. Graph.NearestFirst(startBattleFieldIndex).Union(stageInformation.battleFieldDictionary.Keys)];

    /// <summary>The fields that can be reached from field 0.</summary>
    public List<int> GetValidityBattleFieldIdList() => Graph.ReachableFrom(0);

    public void CalcTransitionsToSpecifiedBattleField(
        int battleFieldIndexOfTarget, int currentBattleFieldIndex, List<ReachableTransitionData> output) =>
        Graph.ExitsTowards(battleFieldIndexOfTarget, currentBattleFieldIndex, output);

    /// <summary>The strong enemies of a field forget whom they hate.</summary>
    /// <param name="isSynchro">Another client has asked for it.</param>
    public void ResetHateByBattleFieldIndex(int battleFieldIndex, bool isSynchro)
    {
        var strong = LivingEnemyList.OfType<BattleEnemyController>()
            .Where(enemy => enemy.enemyData is { enemyClass: not EnemyClass.LESSER } data && data.battleFieldIndex == battleFieldIndex)
            .ToList();
        foreach (var enemy in strong) enemy.CurrentForm.EnemyParameter.ResetHate();
        if (strong.Count > 0 && !isSynchro && StageSynchroManager.Validation())
            StageSynchroManager.Instance.SendHateResetData(battleFieldIndex);
    }
}
