namespace ONYR.Tool.LevelEditor;

/// <summary>
/// The command "placed NAME X Z": fails unless the raid that the editor plays has that object there, from its field's middle.
/// </summary>
internal static class EditorRehearsal
{
    public static void CheckPlaced(RemoteControl control, string words)
    {
        control.Until("the fight", () => RaidRehearsal.IsFighting);
        var sheet = ComponentBase.FindObject<StageTrial>()!.Sheet;
        if (words.Split(' ') is not [var name, .. var place] || !sheet.Names.ContainsValue(name))
            throw new ArgumentException($"The stage has: {string.Join(", ", sheet.Names.Values)}");
        var id = sheet.Names.First(named => named.Value == name).Key;
        var stage = StageManager.Instance;
        // An event has no place: it has to be among those that the raid knows.
        if (place is [] && stage.eventManager!.ProcessEventDirectly(id)) return;
        var field = stage.stageInformation.battleFieldDictionary[stage.currentBattleFieldIndex].data;
        var at = stage.GetGroupObjectList(id)[0].sceneObject!.Transform.Position - field.position;
        if (Vector2.Distance(new(at.X, at.Z), new(float.Parse(place[0]), float.Parse(place[1]))) > 0.01f)
            throw new InvalidOperationException($"{name} stands at {at.X} {at.Z}.");
    }
}
