namespace ONYR.Tool.LevelEditor;

/// <summary>The colours and the alignment of a cell. The lines are entries of a list.</summary>
public enum CellLook { Plain, Soft, Heading, Line, SoftLine, ChosenLine, Error, Warning, Button, Chosen, Main, Off }
