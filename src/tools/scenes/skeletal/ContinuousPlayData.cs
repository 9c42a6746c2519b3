namespace ONYR.UI.Scenes.Tools.SkeletalCharacterViewer;

/// <summary>One section of a sequence of animations. An end of 0 is the animation's own.</summary>
public sealed record ContinuousPlayData(int no, string animName, float startTime, float endTime);
