/*
 * Turns the typed values of the window into shots, which the shared generator fires. PlayObj
 * copies the inputs into one OccurObjectOption through ReadOption, then fires that option once for
 * each grid place or once for each living character, as the checkbox inherited from the grid view
 * says. StopObj ends the shots that are below the generator.
 */
namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Fires many shots at once.</summary>
public sealed class BattleBurdenOccurObjectView : BattleBurdenGridView
{
    private OccurObjectOption option = null!;
    /// <summary>
    /// -1 is no place in the list: no name has been picked with the buttons yet.
    /// </summary>
    private int objListIndex = -1;

    [Authored] public List<string> OccurObjectNameList { get; set; } = [];
    [Authored] private TextInput objNameInput { get; set; } = null!;
    [Authored] private TextInput optionNumInput { get; set; } = null!;
    [Authored] private TextInput optionSpaceXInput { get; set; } = null!;
    [Authored] private TextInput optionSpaceYInput { get; set; } = null!;
    [Authored] private TextInput optionRandomPositionXInput { get; set; } = null!;
    [Authored] private TextInput optionRandomPositionYInput { get; set; } = null!;
    [Authored] private TextInput optionDiffusionInput { get; set; } = null!;

    protected override void Created() => option = AddComponent<OccurObjectOption>();

    [Callable] public void PrevObjName() => objNameInput.Step(OccurObjectNameList, ref objListIndex, -1);
    [Callable] public void NextObjName() => objNameInput.Step(OccurObjectNameList, ref objListIndex, 1);

    [Callable]
    public void StopObj()
    {
        foreach (var shot in OccurObjectGenerator.Instance.GetComponentsInChildren<BattleOccurObjectController>()) shot.Death();
    }

    /// <summary>All is fired inside the call, so no button has to wait.</summary>
    [Callable]
    public void PlayObj()
    {
        // An input that is no number ends the call here, before the generator is touched.
        if (!ReadOption()) return;
        var generator = OccurObjectGenerator.Instance;
        generator.NeedsOwners = false;
        // Grid shots have no character and no turn. Shots from a character start at its body,
        // carry its current attack data and face its CurrAngle, whose Y becomes the Z of the
        // ground: (0, 1) looks along (0, 0, 1).
        if (!fromCharaToggle.IsChecked)
            foreach (var place in GridPlaces())
                generator.ShotFromOccurOption(option, charaController: null, null, place, Quaternion.Identity, null);
        else
            foreach (var chara in Characters)
                generator.ShotFromOccurOption(option, chara, new() { attackData = chara.CurrAttackData }, chara.BodyTransform.Position,
                    Maths.LookRotation(new(chara.CurrAngle.X, 0, chara.CurrAngle.Y)), null);
    }

    private bool ReadOption()
    {
        // All numbers are read before the option is written, so a bad input leaves the former
        // option whole.
        if (!optionNumInput.TryRead(out int number) || !optionDiffusionInput.TryRead(out float diffusion)
            || !optionSpaceXInput.TryRead(out float spaceX) || !optionSpaceYInput.TryRead(out float spaceY)
            || !optionRandomPositionXInput.TryRead(out float randomX) || !optionRandomPositionYInput.TryRead(out float randomY))
            return false;
        (option.objectName, option.num, option.diffusion) = (objNameInput.Value, number, diffusion);
        (option.spaceX, option.spaceY, option.randomPositionX, option.randomPositionY) = (spaceX, spaceY, randomX, randomY);
        return true;
    }
}
