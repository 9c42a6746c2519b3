namespace ONYR.UI.Common.Window;

/// <summary>The pages that a stage shows during a raid, as the stage's data hold them.</summary>
public static class DisplayGuidePopUpDefine
{
    /// <summary>From one page to the next, in layout units.</summary>
    public const float VEC_X = 1024;

    /// <summary>How the names of the pages' pictures begin.</summary>
    public const string TUTORIAL_IMAGE_NAME = "img_tutorial_";

    /// <summary>When they show.</summary>
    public enum DisplayTimingType { WAVE_START = 0 }

    public enum GuidePopUpFormatType
    {
        /// <summary>Somebody who speaks, beside a picture.</summary>
        FULL_TYPE = 0,
        ONE_IMAGE_TYPE = 1,
    }

    public sealed class CharTalkFormat
    {
        public string charIconName = "";
        public string talkText = "";

        /// <summary>A cue; empty for silence.</summary>
        public string charVoiceName = "";
    }

    public sealed class GuidePopUpFormat
    {
        public int pageValue;
        public GuidePopUpFormatType formatType;
        public CharTalkFormat charTalk = new();
        public string titelName = "";

        /// <summary>Without the beginning that all these pictures share.</summary>
        public string imageName = "";
    }
}
