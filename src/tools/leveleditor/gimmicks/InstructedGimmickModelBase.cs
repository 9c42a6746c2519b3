/*
 * Gives event-driven gimmicks their shared start state and their use of patterns. The controller
 * found in OnEnabled decides whether patterns apply, and UpdateData writes the chosen one after
 * the base has saved.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a gimmick that events switch on and off.</summary>
public abstract class InstructedGimmickModelBase : GimmickModelBase
{
    public enum SelectInstructedStartState { ACTIVATION, HALT }

    public InstructedGimmickDataBase InstructedDataBase => (InstructedGimmickDataBase)ObjectDataBase;

    public InstructedGimmickControllerBase? InstructedController { get; set; }

    /// <summary>An index of the labels, kept in the record.</summary>
    [Inspected(nameof(InstructedGimmickDataBase.instructedStartState), Choices = nameof(GetGimmickInstructedStateArray))]
    public virtual int SelectedInstructedStartState
    {
        // A state other than Halt reads as index 0. The setter writes straight into the record,
        // without waiting for a save.
        get => InstructedDataBase.instructedStartState == InstructedAnimGimmickState.Halt ? 1 : 0;
        set => InstructedDataBase.instructedStartState =
            value == (int)SelectInstructedStartState.HALT ? InstructedAnimGimmickState.Halt : InstructedAnimGimmickState.Activation;
    }

    /// <summary>
    /// Until a controller is present this is false, and a SetData call then leaves the table of
    /// patterns unread.
    /// </summary>
    protected override bool UsesPatterns => InstructedController.Exists() && InstructedController.IsUseParameter;

    public string[] GetGimmickInstructedStateArray() => StartStateLabels;

    protected override void OnEnabled()
    {
        // A controller that was already assigned is kept. An override has to call this one if it
        // relies on InstructedController.
        if (!InstructedController.Exists()) InstructedController = GetComponent<InstructedGimmickControllerBase>();
    }

    public override void UpdateData()
    {
        base.UpdateData();
        UpdateStatus();
    }
}
