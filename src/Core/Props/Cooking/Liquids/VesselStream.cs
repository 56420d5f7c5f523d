namespace Framework.Extensions;

/// <summary>
/// The stream of a tap or a bottle. While it runs into a vessel it is part of that: it is drawn behind what is in there already,
/// and ends at the bottom.
/// </summary>
internal sealed class VesselStream
{
    private const float LAST_DROP = 0.2f; // units
    private const float ABOVE = 0.5f; // units

    private readonly ParticleSystemEntity _stream;
    private readonly Transform? _home;
    private readonly Vector3 _position;
    private readonly Quaternion _rotation;
    private readonly int _order;
    private Draggable? _vessel;
    private SpriteRenderer? _liquid; // in the vessel, if that shows any

    /// <param name="stream">At its place.</param>
    public VesselStream(ParticleSystemEntity stream)
    {
        _stream = stream;
        _home = stream.Transform.Parent;
        _position = stream.Transform.LocalPosition;
        _rotation = stream.Transform.LocalRotation;
        _order = stream.GetComponent<SortingGroup>()?.SortingOrder ?? 0;
    }

    public bool IsAway => _stream != null && _stream.Transform.Parent != _home;

    /// <summary>How long after its end the last drop has landed.</summary>
    public float SecondsToLand => _stream.GeneratedParticleSystem.Main is { SimulationSpeed: > 0 } main
        ? main.StartLifetime.Constant / main.SimulationSpeed
        : 0;

    public void ChangeColor(Color color) => _stream.OrNone()?.ChangeColor(color);

    public void Play() => _stream.OrNone()?.Play();

    public void Stop() => _stream.OrNone()?.Stop();

    /// <param name="onlyIfSeen">Not into one that does not show what is in it.</param>
    public void MoveInto(LiquidItem vessel, bool onlyIfSeen = false)
    {
        SpriteRenderer? liquid =
            vessel.liqduiModuleLevels?.target.OrNone()?.GetComponentBelow<SpriteRenderer>(includeInactive: true);
        if (_stream == null || _stream.Transform.Parent == vessel.Transform || (onlyIfSeen && liquid is null)) return;

        MoveBack();
        _stream.Transform.SetParent(vessel.Transform);
        _stream.Transform.LocalRotation = _rotation; // it falls straight, though its own vessel is tilted
        _vessel = vessel.GetComponent<Draggable>();
        _vessel?.onDestroyed += Vessel_OnDestroyed;
        _liquid = liquid;
        if (liquid is null) return;

        _stream.GetComponent<SortingGroup>()?.SortingOrder = liquid.SortingOrder - 1;
        EndAtTheBottom();
    }

    /// <summary>Into a vessel from a little above its mouth.</summary>
    public void FallInto(LiquidItem vessel, Vector2 mouth)
    {
        MoveInto(vessel);
        if (!IsAway) return;
        _stream.Transform.PositionXY = mouth + new Vector2(0, ABOVE);
        EndAtTheBottom();
    }

    /// <summary>For a tap over a vessel that is carried: the stream stays there, and reaches down to wherever that is now.</summary>
    public void StayInPlace()
    {
        if (!IsAway) return;
        _stream.Transform.Position = _home?.ToWorld(_position) ?? _position;
        _stream.Transform.Rotation = _home?.Rotation * _rotation ?? _rotation;
        EndAtTheBottom();
    }

    public void MoveBack(int? order = null)
    {
        if (!IsAway) return;
        _vessel.OrNone()?.onDestroyed -= Vessel_OnDestroyed;
        _stream.Transform.SetParent(_home, keepWorld: false);
        _stream.Transform.LocalPosition = _position;
        _stream.Transform.LocalRotation = _rotation;
        _stream.GetComponent<SortingGroup>()?.SortingOrder = order ?? _order;
        if (_stream.HasSystem) _stream.GeneratedParticleSystem.Main.StartLifetime = (_stream.lifetime.X, _stream.lifetime.Y);
    }

    /// <summary>It runs dry at once, and is where it belongs: for a save, and for whoever is thrown away while it pours.</summary>
    public void ComeHome()
    {
        if (IsAway) _stream.StopAndClear();
        MoveBack();
    }

    private void EndAtTheBottom()
    {
        if (_liquid == null) return;
        float depth = _stream.Transform.Y - _liquid.Bounds.Min.Y - LAST_DROP;
        if (_stream.speed.Y > 0 && depth > 0) _stream.GeneratedParticleSystem.Main.StartLifetime = depth / _stream.speed.Y;
    }

    private void Vessel_OnDestroyed(Draggable vessel) => MoveBack();
}
