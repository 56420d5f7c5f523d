namespace Framework.Core;

/// <summary>A lamp: adds its colour to the light of every lit thing within its reach.</summary>
[Saved]
public partial class FlatLightSource : FlatLightPrimitive
{
    private const float LEAST_MOVE = 0.01f; // units

    public Color color = Color.White; // its alpha is added too: with 0, glass stays as clear as it is
    public float intensity = 1;
    // Of a point or spot: lights nothing further off, or nearer.
    public float radius = 3;
    public float bias;
    // Of a rectangle: at full strength, and a hole in that.
    public Vector2 area = Vector2.One;
    public Vector2 biasArea;
    // The margins in which it fades, both sides together.
    public Vector2 fadeArea = Vector2.One;
    public Vector2 fadeOffset;
    public AnimationCurve falloff = new(); // strength from the middle (0) to the rim (1); empty means the game's
    public LightType type;
    public AreaFadeType fadeType;
    public Vector2 angles; // of a spot: from … to, in degrees counter-clockwise from the right
    public bool wasEnabled;

    private Vector2 _lastPosition;

    public enum LightType { PointLight = 0, SpotLight = 1, RectangleArea = 2 }

    public enum AreaFadeType { Simple = 0, Squared = 1, Cubed = 2, None = 3 }

    /// <summary>Those within its reach.</summary>
    public HashSet<FlatLightBase> receivers { get; } = [];

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        if (falloff is not { Keys.Count: > 0 }) falloff = new AnimationCurve(manager?.data?.defaultFalloff.Keys ?? []);
        if (inited) IsEnabled = wasEnabled;
        else
        {
            wasEnabled = IsEnabled;
            inited = true;
        }
        if (IsEnabled) WhenEnabled();
        else WhenDisabled();
    }

    protected override void WhenEnabled()
    {
        if (inited && manager is null) SetManager(GetManager());
        if (ShowSwitch(isOn: true)) base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        if (ShowSwitch(isOn: false)) base.WhenDisabled();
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
        if (manager.optiRefresh == FlatLightController.OptiRefresh.Constant) UpdateLighting(hasMoved);
        else if (hasMoved) manager.Refresh();
    }

    public void Toggle()
    {
        if (inited && manager is { enabled: true }) wasEnabled = IsEnabled = !IsEnabled;
    }

    /// <summary>After each pass: measures again, since anything may be carried into the light, and asks for the next.</summary>
    public void OnChangeForSources()
    {
        if (!inited || manager is not { enabled: true }) return;
        if (manager.movedSoRefresh) UpdateLighting(refresh: false);
        manager.Refresh();
    }

    /// <summary>Works out how much of its light each receiver gets.</summary>
    public void UpdateLighting(bool refresh)
    {
        if (manager is not { enabled: true }) return;
        bool isShining = IsActiveAndEnabled;
        Vector2 centre = Transform.PositionXY;
        foreach (FlatLightBase receiver in manager.receivers)
        {
            if (receiver == null) continue;
            float? remoteness = type == LightType.RectangleArea ? RemotenessInArea(receiver.Transform, centre)
                : isShining ? RemotenessInCircle(receiver, centre)
                : null;
            if (remoteness is { } fromMiddle)
            {
                Add(receiver);
                if (isShining) receiver.sources[this] = (falloff?.Evaluate(fromMiddle) ?? 0) * intensity;
            }
            else if (receiver.sources.Count > 0) Remove(receiver);
        }
        if (refresh) manager.RefreshLighting();
    }

    public bool Add(FlatLightBase? receiver)
    {
        if (manager is not { enabled: true } || receiver == null) return false;
        receivers.Add(receiver);
        receiver.sources.TryAdd(this, 0);
        return true;
    }

    public bool Remove(FlatLightBase? receiver)
    {
        if (manager is not { enabled: true } || receiver == null) return false;
        if (receiver.sources.Remove(this)) receivers.Remove(receiver);
        return true;
    }

    private bool ShowSwitch(bool isOn)
    {
        if (!inited) return false;
        wasEnabled = IsEnabled; // its own switch: hidden with its object, it must not come back switched off
        if (manager is not { enabled: true }) return false;
        if (isOn) manager.sources.Add(this);
        else manager.sources.Remove(this);
        UpdateLighting(refresh: true);
        manager.Refresh();
        return true;
    }
}
