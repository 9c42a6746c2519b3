namespace ONYR.Engine;

/// <summary>Marks the components whose coming and going changes what is drawn.</summary>
internal interface IDrawn;
