namespace Framework.Extensions;

/// <summary>The particle systems on and below it darken with the room.</summary>
[Saved]
public class FlatLightPS : FlatLightMaterial<ParticleSystem>;
