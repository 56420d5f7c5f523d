namespace Framework.Extensions;

public sealed partial class ParticleSystemEntity
{
    /// <summary>Writes the emission and the shape into the system again, after others have changed them.</summary>
    public void SetEmissionAndShapeModules()
    {
        GeneratedParticleSystem.Emission.RateOverTime = Between(rate);
        ParticleShape outline = GeneratedParticleSystem.Shape;
        outline.Type = shape;
        (outline.Radius, outline.RadiusThickness, outline.DonutRadius) = (shapeRadius, shapeRadiusThickness, shapeRadiusDonut);
        (outline.Arc, outline.Angle) = (shapeArc, shapeAngle);
    }

    public void SetParticleMainModuleAndRendererProperties()
    {
        ParticleMain main = GeneratedParticleSystem.Main;
        (main.PlaysOnStart, main.Duration, main.Loops) = (autoPlay, duration, loop);
        (main.Scaling, main.StopAction) = (scaleMode, stopAction);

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
        (main.StartLifetime, main.StartSpeed, main.StartSize) = (Between(lifetime), Between(speed), Between(size));
        (main.GravityModifier, main.Space, main.SimulationSpeed) = (Between(gravity), space, simulationSpeed);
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
