namespace Framework.Extensions;

/// <summary>
/// The stream of a tap or a bottle. While it runs into a vessel, it is a part of that vessel: it is drawn behind the liquid in there, and
/// ends at the bottom.
/// </summary>
internal sealed class VesselStream
{
    private const float END_ABOVE_BOTTOM = 0.2f; // units from the end of the stream to the bottom of the liquid
    private const float START_ABOVE_MOUTH = 0.5f; // units

    private readonly ParticleSystemEntity _stream;

    private readonly Transform? _home; // where the stream belongs: a tap, or the vessel that pours
    private readonly Vector3 _homePosition; // of the stream in its home
    private readonly Quaternion _homeRotation; // of the stream in its home
    private readonly int _homeOrder; // the sorting order of the stream in its home

    private Draggable? _vessel; // the vessel into which the stream runs
    private SpriteRenderer? _liquid; // the liquid in that vessel, if it can be seen

    /// <param name="stream">A stream that is where it belongs: <see cref="MoveBack"/> brings it back there.</param>
    public VesselStream(ParticleSystemEntity stream)
    {
        _stream = stream;
        _home = stream.Transform.Parent;
        _homePosition = stream.Transform.LocalPosition;
        _homeRotation = stream.Transform.LocalRotation;
        _homeOrder = stream.GetComponent<SortingGroup>()?.SortingOrder ?? 0;
    }

    /// <summary>Whether the stream is a part of a vessel into which it runs.</summary>
    public bool IsAway => _stream != null && _stream.Transform.Parent != _home;

    /// <summary>How many seconds the last drop falls after the stream has stopped.</summary>
    public float SecondsToLand => _stream.GeneratedParticleSystem.Main is { SimulationSpeed: > 0 } main
        ? main.StartLifetime.Constant / main.SimulationSpeed
        : 0;

    public void ChangeColor(Color color) => _stream.OrNone()?.ChangeColor(color);

    public void Play() => _stream.OrNone()?.Play();

    public void Stop() => _stream.OrNone()?.Stop();

    /// <summary>Makes the stream a part of a vessel.</summary>
    /// <param name="onlyIfSeen">Whether to leave the stream alone if the vessel does not show what is in it.</param>
    public void MoveInto(LiquidItem vessel, bool onlyIfSeen = false)
    {
        if (_stream == null || _stream.Transform.Parent == vessel.Transform) return;
        SpriteRenderer? liquid =
            vessel.liqduiModuleLevels?.target.OrNone()?.GetComponentBelow<SpriteRenderer>(includeInactive: true);
        if (onlyIfSeen && liquid is null) return;

        MoveBack();
        _stream.Transform.SetParent(vessel.Transform);
        _stream.Transform.LocalRotation = _homeRotation; // so that it falls straight down also from a bottle that is tilted
        _vessel = vessel.GetComponent<Draggable>();
        _vessel?.onDestroyed += Vessel_OnDestroyed;
        _liquid = liquid;
        if (liquid is null) return;

        _stream.GetComponent<SortingGroup>()?.SortingOrder = liquid.SortingOrder - 1;
        EndAtTheBottom();
    }

    /// <summary>Makes the stream a part of a vessel, and lets it begin a little above that vessel's mouth.</summary>
    public void FallInto(LiquidItem vessel, Vector2 mouth)
    {
        MoveInto(vessel);
        if (!IsAway) return; // the stream was destroyed
        _stream.Transform.PositionXY = mouth + new Vector2(0, START_ABOVE_MOUTH);
        EndAtTheBottom();
    }

    /// <summary>
    /// Keeps the stream at its tap, while a finger moves the vessel below. Call this in every frame, since the stream is a part of the
    /// vessel and would move along.
    /// </summary>
    public void StayInPlace()
    {
        if (!IsAway) return;
        _stream.Transform.Position = _home?.ToWorld(_homePosition) ?? _homePosition;
        _stream.Transform.Rotation = _home?.Rotation * _homeRotation ?? _homeRotation;
        EndAtTheBottom();
    }

    /// <summary>Brings the stream back to its tap, or to the vessel that pours. What is falling already falls on.</summary>
    /// <param name="order">
    /// The sorting order for the stream; null for the one that it had first. A tap gives one that is just in front of its present cup.
    /// </param>
    public void MoveBack(int? order = null)
    {
        if (!IsAway) return;
        _vessel.OrNone()?.onDestroyed -= Vessel_OnDestroyed;
        _stream.Transform.SetParent(_home, keepWorld: false);
        _stream.Transform.LocalPosition = _homePosition;
        _stream.Transform.LocalRotation = _homeRotation;
        _stream.GetComponent<SortingGroup>()?.SortingOrder = order ?? _homeOrder;

        // EndAtTheBottom has changed how long the drops live.
        if (_stream.HasSystem) _stream.GeneratedParticleSystem.Main.StartLifetime = (_stream.lifetime.X, _stream.lifetime.Y);
    }

    /// <summary>Clears the stream at once and brings it back, as before a save.</summary>
    public void ClearAndMoveBack()
    {
        if (IsAway) _stream.StopAndClear();
        MoveBack();
    }

    /// <summary>Lets each drop vanish shortly before it reaches the bottom of the vessel.</summary>
    private void EndAtTheBottom()
    {
        if (_liquid == null) return;
        float fall = _stream.Transform.Y - _liquid.Bounds.Min.Y - END_ABOVE_BOTTOM;
        if (_stream.speed.Y <= 0 || fall <= 0) return;
        _stream.GeneratedParticleSystem.Main.StartLifetime = fall / _stream.speed.Y;
    }

    private void Vessel_OnDestroyed(Draggable vessel) => MoveBack();
}
