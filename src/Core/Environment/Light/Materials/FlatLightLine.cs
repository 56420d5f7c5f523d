namespace Framework.Core;

/// <summary>Lights the ropes and strings on its object and below it: they are darker at night, and brighter near a lamp.</summary>
[Saved]
public class FlatLightLine : FlatLightMaterial<LineRenderer>;
