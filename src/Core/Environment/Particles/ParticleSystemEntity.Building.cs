namespace Framework.Extensions;

public sealed partial class ParticleSystemEntity
{
    /// <summary>Writes the emission and the shape into the system again, after others have changed them.</summary>
    public void SetEmissionAndShapeModules()
    {
        GeneratedParticleSystem.Emission.RateOverTime = Between(rate);
        ParticleShape outline = GeneratedParticleSystem.Shape;
        outline.Type = shape;
        outline.Radius = shapeRadius;
        outline.RadiusThickness = shapeRadiusThickness;
        outline.DonutRadius = shapeRadiusDonut;
        outline.Arc = shapeArc;
        outline.Angle = shapeAngle;
    }

    public void SetParticleMainModuleAndRendererProperties()
    {
        ParticleMain main = GeneratedParticleSystem.Main;
        main.PlaysOnStart = autoPlay;
        main.Duration = duration;
        main.Loops = loop;
        main.Scaling = scaleMode;
        main.StopAction = stopAction;

        ParticleSystemRenderer renderer = GeneratedParticleSystem.Renderer;
        if (renderMode != UNSET_MODE) renderer.RenderMode = renderMode;
        if (cameraVelocityScale != UNSET) renderer.CameraVelocityScale = cameraVelocityScale;
        if (velocityScale != UNSET) renderer.VelocityScale = velocityScale;
        if (lengthScale != UNSET) renderer.LengthScale = lengthScale;
    }

    /// <summary>The renderer settings that are still unset take the template's.</summary>
    public void BeforeSave()
    {
        if (template == null || template.GetComponent<ParticleSystemRenderer>() is not { } renderer) return;
        if (renderMode == UNSET_MODE) renderMode = renderer.RenderMode;
        if (cameraVelocityScale == UNSET) cameraVelocityScale = renderer.CameraVelocityScale;
        if (velocityScale == UNSET) velocityScale = renderer.VelocityScale;
        if (lengthScale == UNSET) lengthScale = renderer.LengthScale;
    }

    public void AfterLoad() { }

    private static ParticleValue Between(Vector2 range) => new(range.X, range.Y);

    private ParticleSystem Build()
    {
        _particleCreatedFromTemplate = true;
        ParticleSystem system = _system = NewSystem();
        system.Stop();

        ParticleMain main = system.Main;
        main.StartLifetime = Between(lifetime);
        main.StartSpeed = Between(speed);
        main.StartSize = Between(size);
        main.GravityModifier = Between(gravity);
        main.Space = space;
        main.SimulationSpeed = simulationSpeed;
        system.Renderer.SharedMaterial = material;
        if (image != null) system.Renderer.SetPropertyBlock(new PropertyBlock { MainTexture = image }); // the material is shared
        SetColors(startColor, endColor, recursiveColors);
        SetEmissionAndShapeModules();
        SetParticleMainModuleAndRendererProperties();

        onCreated?.Invoke(this, system, LoadSubParticleSystems());
        Created?.Invoke();
        if (autoPlay) Play();
        return system;
    }

    private ParticleSystem NewSystem()
    {
        ParticleSystem system = template == null
            ? new GameObject("ParticleSystem", Transform).AddComponent<ParticleSystem>()
            : Clone(template, Transform);
        if (template != null) system.Name = template.Name + " (Entity Clone)";
        system.GameObject.HideFlags = NEVER_SAVE;
        system.Transform.LocalPosition = Vector3.Zero;
        system.Transform.LocalRotation = Quaternion.Identity;
        system.Transform.LocalScale = Vector3.One;
        return system;
    }
}
