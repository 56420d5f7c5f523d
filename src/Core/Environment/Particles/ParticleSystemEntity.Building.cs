namespace Framework.Extensions;

// This part creates the particle system from the saved fields. The settings of the renderer may be unset at first. Then they are those of
// the template, and are copied from there before a save.
public sealed partial class ParticleSystemEntity
{
    /// <summary>Sets how many particles appear, and where. This overwrites changes by other components.</summary>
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

    /// <summary>Sets how the system plays, and how it is drawn.</summary>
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

    /// <summary>Takes the settings of the renderer that are still unset from the template, so that the save has them.</summary>
    public void BeforeSave()
    {
        if (template == null || template.GetComponent<ParticleSystemRenderer>() is not { } renderer) return;
        if (renderMode == UNSET_MODE) renderMode = renderer.RenderMode;
        if (cameraVelocityScale == UNSET) cameraVelocityScale = renderer.CameraVelocityScale;
        if (velocityScale == UNSET) velocityScale = renderer.VelocityScale;
        if (lengthScale == UNSET) lengthScale = renderer.LengthScale;
    }

    public void AfterLoad() { } // the other half of ISaveCallbacks

    private static ParticleValue Between(Vector2 range) => new(range.X, range.Y);

    private ParticleSystem Build()
    {
        _hasBuiltSystem = true;
        ParticleSystem system = CreateSystem();
        _system = system; // the methods below read GeneratedParticleSystem, which would create another system without this
        system.Stop();

        ParticleMain main = system.Main;
        main.StartLifetime = Between(lifetime);
        main.StartSpeed = Between(speed);
        main.StartSize = Between(size);
        main.GravityModifier = Between(gravity);
        main.Space = space;
        main.SimulationSpeed = simulationSpeed;
        system.Renderer.SharedMaterial = material;
        if (image != null) system.Renderer.SetPropertyBlock(new PropertyBlock { MainTexture = image }); // the shared material stays as it is
        SetColors(startColor, endColor, recursiveColors);
        SetEmissionAndShapeModules();
        SetParticleMainModuleAndRendererProperties();

        onCreated?.Invoke(this, system, LoadSubParticleSystems());
        Created?.Invoke();
        if (autoPlay) Play();
        return system;
    }

    private ParticleSystem CreateSystem()
    {
        ParticleSystem system;
        if (template == null)
        {
            system = new GameObject("ParticleSystem", Transform).AddComponent<ParticleSystem>();
        }
        else
        {
            system = Clone(template, Transform);
            system.Name = template.Name + " (Entity Clone)";
        }
        system.GameObject.HideFlags = NEVER_SAVE;
        system.Transform.LocalPosition = Vector3.Zero;
        system.Transform.LocalRotation = Quaternion.Identity;
        system.Transform.LocalScale = Vector3.One;
        return system;
    }
}
