/*
 * Tells SwitchMessageWindow which window to use; the enum's default, 0, names none.
 */
namespace ONYR.Engine;

public enum MessageWindowType { NORMAL = 1, ACCENT = 2, NARRATION = 3, OTHER_TALKER = 4 }
