/*
 * Sorts story files by kind; StoryFile.TypeOf turns unknown path endings into Bytes.
 */
namespace ONYR.Engine;

public enum StoryFileType { Text = 0, Bytes = 1, Texture = 2, Sound = 3, Csv = 4, EngineObject = 5 }
