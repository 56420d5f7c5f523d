namespace Framework.Extensions;

/// <summary>
/// A stream that runs into vessels: meanwhile it is part of the vessel, drawn behind what is in there already, and ends at its
/// bottom.
/// </summary>
internal static class VesselStream
{
    private const float LAST_DROP = 0.1f; // units: half a drop's length

    /// <summary>The picture whose front hides the stream's end; none if the vessel does not show what is in it.</summary>
    public static SpriteRenderer? SurfaceOf(LiquidItem vessel) =>
        vessel.liqduiModuleLevels?.target.OrNone()?.GetComponentBelow<SpriteRenderer>(includeInactive: true);

    public static void MoveInto(this ParticleSystemEntity stream, LiquidItem vessel)
    {
        stream.Transform.SetParent(vessel.Transform);
        if (SurfaceOf(vessel) is not { } surface) return;
        stream.GetComponent<SortingGroup>()?.SortingOrder = surface.SortingOrder - 1;
        float depth = stream.Transform.Y - surface.Bounds.Min.Y - LAST_DROP;
        if (stream.speed.Y > 0 && depth > 0) stream.GeneratedParticleSystem.Main.StartLifetime = depth / stream.speed.Y;
    }

    /// <summary>Where it was, it falls as far as before.</summary>
    public static void MoveBack(this ParticleSystemEntity stream, Transform home, int sortingOrder)
    {
        stream.Transform.SetParent(home);
        stream.GetComponent<SortingGroup>()?.SortingOrder = sortingOrder;
        if (stream.HasSystem) stream.GeneratedParticleSystem.Main.StartLifetime = new ParticleValue(stream.lifetime.X, stream.lifetime.Y);
    }

    /// <summary>How long after its end the last drop has landed.</summary>
    public static float SecondsToLand(this ParticleSystemEntity stream) =>
        stream.GeneratedParticleSystem.Main is { SimulationSpeed: > 0 } main ? main.StartLifetime.Max / main.SimulationSpeed : 0;
}
