namespace Framework.Core;

/// <summary>Ropes and strings on and below it darken with the room.</summary>
[Saved]
public class FlatLightLine : FlatLightMaterial<LineRenderer>;
