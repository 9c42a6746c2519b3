namespace ONYR.UI.Utility.Battle;

/// <summary>A task of a tree that steers a character. It fails when the tree has no owner.</summary>
public abstract class CharacterTask : TreeTask
{
    protected const TreeStatus Success = TreeStatus.Success, Failure = TreeStatus.Failure, Running = TreeStatus.Running;

    /// <summary>Set while <see cref="Act"/> runs, and after <see cref="FindOwner"/> has said yes.</summary>
    protected BattleCharacterController Owner { get; private set; } = null!;
    protected BattleAIController Controller => Owner.AIController!;
    protected ObjectController? Target => Owner.TargetChara.Exists() ? Owner.TargetChara : null;
    protected BattleCharacterController? TargetCharacter => Target as BattleCharacterController;

    protected sealed override TreeStatus Tick() => FindOwner() ? Act() : Failure;

    protected abstract TreeStatus Act();

    protected bool FindOwner()
    {
        Owner = (Tree.GetVariable(CustomSharedVariableSetting.OWNER_CHARACTER_VARIABLE) as OwnerCharacter)?.Value!;
        return Owner.Exists();
    }

    protected void Stop()
    {
        if (Owner.IsMoving) Owner.MoveStop();
    }

    /// <summary>What turns a direction of the world into one of the screen.</summary>
    protected static float Azimuth(bool enableCameraAngle) => enableCameraAngle ? SkeletalCharacterController.Azimuth : 0;
}

/// <summary>A task that is done in one tick, and that only enemies or only allies can do.</summary>
public abstract class CharacterTask<TOwner> : CharacterTask where TOwner : BattleCharacterController
{
    protected sealed override TreeStatus Act()
    {
        if (Owner is not TOwner owner) return Failure;
        Act(owner);
        return Success;
    }

    protected abstract void Act(TOwner owner);
}

/// <summary>A task that only asks.</summary>
public abstract class CharacterCondition : CharacterTask
{
    protected abstract bool Holds { get; }

    protected sealed override TreeStatus Act() => StatusOf(Holds);
}
