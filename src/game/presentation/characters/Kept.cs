/*
 * Offers queries and setters for skeletal characters. The timeline queries all end in one Exists
 * method. On the controller, the two direction setters each change one half of the facing and
 * derive angleType from both halves through TypeOf, while the static methods work on animation
 * names alone. The generator's method starts the building of parts as a routine.
 */
namespace ONYR.UI.Utility.Skeletal;

public static partial class OnyrSkeletalUtility
{
    public static bool ExistsScaleTimelineInAnimation(string boneName, SkeletonData skeletonData, SkeletonMotion animation) =>
        Exists(TimelineKind.Scale, boneName, skeletonData, animation);

    public static bool ExistsTranslateTimelineInAnimation(string boneName, SkeletonData skeletonData, SkeletonMotion animation) =>
        Exists(TimelineKind.Translate, boneName, skeletonData, animation);

    public static bool ExistsRotateTimelineInAnimation(string boneName, SkeletonData skeletonData, SkeletonMotion animation) =>
        Exists(TimelineKind.Rotate, boneName, skeletonData, animation);

    public static bool ExistsAttachmentTimelineInAnimation(string slotName, SkeletonData skeletonData, SkeletonMotion animation) =>
        Exists(TimelineKind.Attachment, slotName, skeletonData, animation);

    public static bool ExistsColorTimelineInAnimation(string slotName, SkeletonData skeletonData, SkeletonMotion animation) =>
        Exists(TimelineKind.Colour, slotName, skeletonData, animation);

    /// <summary>
    /// Both must hold: the animation has a timeline of this kind for the target, and the skeleton
    /// passes its own check for that target. Scale, translate and rotate name a bone; attachment
    /// and colour name a slot.
    /// </summary>
    private static bool Exists(TimelineKind kind, string target, SkeletonData skeletonData, SkeletonMotion animation) =>
        animation.Has(kind, target) && Has(skeletonData, kind, target);
}

public partial class SkeletalCharacterController
{
    public AroundType CurrAroundType
    {
        get => aroundType;
        set
        {
            aroundType = value;
            // The sign of Y follows the facing and its size is kept: 30 stays 30 for Back and
            // becomes -30 otherwise. Abs makes setting the same value twice harmless to the angle.
            CurrAngle = CurrAngle with { Y = value == AroundType.Back ? MathF.Abs(CurrAngle.Y) : -MathF.Abs(CurrAngle.Y) };
            // Runs after aroundType and the angle are set, so the animation restarts with the new
            // values in place.
            PlayAgain();
            angleType = TypeOf(value, besideType);
        }
    }

    /// <summary>
    /// Choosing a side also clears isTurned, and both are stored before Mirror runs. Unlike
    /// CurrAroundType, this setter leaves CurrAngle alone and does not call PlayAgain.
    /// </summary>
    public BesideType CurrBesideType
    {
        get => besideType;
        set
        {
            (besideType, isTurned) = (value, false);
            Mirror();
            angleType = TypeOf(aroundType, value);
        }
    }

    /// <summary>
    /// These four checks test a name against one set of facings each and need no controller.
    /// </summary>
    public static bool CheckAnimationNameAngleType8(string animName) => SkeletalFacing.Eight.IsIn(animName);
    public static bool CheckAnimationNameAngleType12(string animName) => SkeletalFacing.Twelve.IsIn(animName);
    public static bool CheckAnimationNameAngleType2(string animName) => SkeletalFacing.Two.IsIn(animName);
    public static bool CheckAnimationNameAngleType1(string animName) => SkeletalFacing.One.IsIn(animName);

    /// <summary>
    /// The base name decides which set of facings applies, and that set supplies the ending for the
    /// angle, so one angle may end differently for two animations.
    /// </summary>
    public static string GetAnimNameWihtAngle(string baseAnimName, BattleObjectAngleType angleType) =>
        baseAnimName + SkeletalFacing.Of(baseAnimName).EndingFor(angleType);

    /// <summary>
    /// Any value but Back counts as front and any but Right as left, so Back with Right gives
    /// BackRight and every pair has a result.
    /// </summary>
    private static BattleObjectAngleType TypeOf(AroundType around, BesideType beside) => (around, beside) switch
    {
        (AroundType.Back, BesideType.Right) => BattleObjectAngleType.BackRight,
        (AroundType.Back, _) => BattleObjectAngleType.BackLeft,
        (_, BesideType.Right) => BattleObjectAngleType.FrontRight,
        _ => BattleObjectAngleType.FrontLeft,
    };
}

public partial class SkeletalCharacterGenerator
{
    /// <summary>
    /// Returns without waiting for the parts and hands back no routine, so the caller can't tell
    /// from this call when they are ready.
    /// </summary>
    public void CreateParts(string assetBundleName, SceneObject? root, string objName) =>
        StartRoutine(CreatePartsAsync(assetBundleName, root, objName, null));
}
