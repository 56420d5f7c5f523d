namespace Framework.Core;

/// <summary>
/// Makes a lamp light what is near. Its colour is added to the light that falls on everything within its reach. The reach is a circle, a
/// part of a circle, or a rectangle.
/// </summary>
/// <remarks>
/// After each pass of the light, the lamp measures what is in its reach (<see cref="UpdateLighting"/>) and asks for the next pass, which
/// shows the result. The passes are explained at <see cref="FlatLightController"/>.
/// </remarks>
[Saved]
public partial class FlatLightSource : FlatLightPrimitive
{
    private const float LEAST_MOVE = 0.01f; // units

    public Color color = Color.White; // its alpha is added too: unless it is 0, glass becomes less clear
    public float intensity = 1;

    // For circles, in units: nothing further away than the radius is lit, and nothing nearer than the bias.
    public float radius = 3;
    public float bias;

    // For rectangles, in units: the size of the part that is lit fully, and of a hole in its middle that isn't lit.
    public Vector2 area = Vector2.One;
    public Vector2 biasArea;

    // For rectangles, in units: how much wider and higher the light is in all, because it fades at the edges, and how far this outer
    // rectangle is shifted.
    public Vector2 fadeArea = Vector2.One;
    public Vector2 fadeOffset;

    public AnimationCurve falloff = new(); // the strength from the middle (0) to the edge (1); without keys, it is set to the game's own
    public LightType type;
    public AreaFadeType fadeType;
    public Vector2 angles; // the part of a circle for a spotlight: from x to y, in degrees counter-clockwise from the right
    public bool wasEnabled; // a copy of IsEnabled, which is given back to it at each room load

    private Vector2 _lastPosition;

    /// <summary>The form of the reach: a circle, a part of a circle, or a rectangle.</summary>
    public enum LightType { PointLight = 0, SpotLight = 1, RectangleArea = 2 }

    /// <summary>
    /// How the light fades. Simple: evenly. Squared, Cubed: by the square or the cube of the distance. None: a rectangle ends sharply, and
    /// has no margin in which it fades; a circle fades evenly.
    /// </summary>
    public enum AreaFadeType { Simple = 0, Squared = 1, Cubed = 2, None = 3 }

    /// <summary>Everything within the reach of this lamp.</summary>
    public HashSet<FlatLightBase> receivers { get; } = [];

    // Whether a change of the lamp can be seen. Without that, it can't be toggled, and raises no event.
    private bool IsWorking => inited && manager is { enabled: true };

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        if (falloff is not { Keys.Count: > 0 }) falloff = new AnimationCurve(manager?.data?.defaultFalloff.Keys ?? []);
        if (inited)
        {
            IsEnabled = wasEnabled;
        }
        else
        {
            wasEnabled = IsEnabled;
            inited = true;
        }

        // Before each room load, the controller forgets its lamps. So this one is added again, as if it had just been switched on or off.
        if (IsEnabled) WhenEnabled();
        else WhenDisabled();
    }

    protected override void WhenEnabled()
    {
        if (inited && manager is null) SetManager(GetManager());
        ShowSwitch(isOn: true);
        if (IsWorking) base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        ShowSwitch(isOn: false);
        if (IsWorking) base.WhenDisabled();
    }

    protected override void Update(float seconds)
    {
        if (manager is not { enabled: true }) return;
        bool hasMoved = Vector2.Distance(Transform.PositionXY, _lastPosition) > LEAST_MOVE;
        if (hasMoved)
        {
            _lastPosition = Transform.PositionXY;
            manager.movedSource = true;
        }
        if (manager.optiRefresh == FlatLightController.OptiRefresh.Constant) UpdateLighting(refresh: hasMoved);
        else if (hasMoved) manager.Refresh();
    }

    public void Toggle()
    {
        if (!IsWorking) return;
        IsEnabled = !IsEnabled;
        wasEnabled = IsEnabled;
    }

    /// <summary>
    /// Measures again after a pass of the light, because a finger may carry anything into the light at any time, and asks for the next
    /// pass.
    /// </summary>
    public void OnChangeForSources()
    {
        if (!IsWorking) return;
        if (manager!.movedSoRefresh) UpdateLighting(refresh: false);
        manager.Refresh();
    }

    /// <summary>Measures how much light of this lamp falls on each thing in the room.</summary>
    /// <param name="refresh">Whether to ask for a pass, which shows the result.</param>
    public void UpdateLighting(bool refresh)
    {
        if (manager is not { enabled: true }) return;
        bool isShining = IsActiveAndEnabled;
        bool isRectangle = type == LightType.RectangleArea;
        Vector2 centre = Transform.PositionXY;
        foreach (FlatLightBase receiver in manager.receivers)
        {
            if (receiver == null) continue;

            // A circle that is off reaches nothing. A rectangle also notes what is in its reach while it is off, but doesn't light it.
            bool canReach = isShining || isRectangle;
            if (canReach && FindPlaceOnFalloff(receiver, centre) is { } place)
            {
                if (isRectangle) bias = 0; // only circles use it; not cleared earlier, because it is saved
                Add(receiver);
                if (isShining) receiver.sources[this] = (falloff?.Evaluate(place) ?? 0) * intensity;
            }
            else if (receiver.sources.Count > 0) // most things are in the light of no lamp, and removing this one takes time
            {
                Remove(receiver);
            }
        }
        if (refresh) manager.RefreshLighting();
    }

    /// <summary>Notes that something is within the reach.</summary>
    /// <returns>False if there is nothing to note, or if the game's light is switched off.</returns>
    public bool Add(FlatLightBase? receiver)
    {
        if (manager is not { enabled: true } || receiver == null) return false;
        receivers.Add(receiver);
        receiver.sources.TryAdd(this, 0);
        return true;
    }

    /// <summary>Notes that something is no longer within the reach.</summary>
    /// <inheritdoc cref="Add"/>
    public bool Remove(FlatLightBase? receiver)
    {
        if (manager is not { enabled: true } || receiver == null) return false;
        if (receiver.sources.Remove(this)) receivers.Remove(receiver);
        return true;
    }

    /// <summary>Changes the light in the room after this was switched on or off, or its object was shown or hidden.</summary>
    private void ShowSwitch(bool isOn)
    {
        if (!inited) return;
        wasEnabled = IsEnabled; // IsEnabled stays true when only the object is hidden
        if (manager is not { enabled: true }) return;
        if (isOn) manager.sources.Add(this);
        else manager.sources.Remove(this);
        UpdateLighting(refresh: true); // asks for a pass in this frame, which is skipped if there is no room yet
        manager.Refresh(); // asks for one in the next frame
    }
}
