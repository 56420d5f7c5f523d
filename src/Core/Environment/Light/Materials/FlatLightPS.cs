namespace Framework.Extensions;

/// <summary>Lights the particle systems on its object and below it: they are darker at night, and brighter near a lamp.</summary>
[Saved]
public class FlatLightPS : FlatLightMaterial<ParticleSystem>;
