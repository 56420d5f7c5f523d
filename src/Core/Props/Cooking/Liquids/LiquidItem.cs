namespace Framework.Extensions;

/// <summary>A cup, a jug, a basin: a child pours from it into others, gives somebody to drink, and mixes colours.</summary>
[Saved]
public partial class LiquidItem : LiquidItemBase
{
    private const float DROP = 0.001f; // so little that it does not count

    public bool shouldAutoChangeAmount;
    public float autoChangeAmountBy; // units a second

    private SpriteRenderer[] _topAndSplash = [];

    public override float Amount
    {
        get => amount;
        set
        {
            if (value >= maxVolume - DROP)
            {
                value = maxVolume;
                if (amount < maxVolume) DispatchBecameFull();
            }
            else if (value <= DROP)
            {
                value = 0;
                if (amount > 0) DispatchBecameEmpty();
            }
            amount = value;
            float percent = Percent;
            liqduiModuleLevels?.amount = percent;
            liquidModuleTransform?.amount = percent;
        }
    }

    public override float Percent
    {
        get
        {
            if (IsNear(amount, 0)) return amount = 0;
            if (!IsNear(amount, maxVolume)) return maxVolume > 0 ? amount / maxVolume : 0;
            amount = maxVolume;
            return 1;
        }
    }

    public override float Volume => maxVolume;

    private bool IsEmpty => Maths.Approximately(Percent, 0);

    private bool IsFull => Maths.Approximately(Percent, 1);

    protected override void WhenCreated()
    {
        if (maxVolume == 0) maxVolume = CapacityOf(contentVolume);
        ListenToFingers();
    }

    protected override void Start()
    {
        if (_draggable is not null) BeforeSave(ComeToRest);
        foreach (GameObject? part in (ReadOnlySpan<GameObject?>)[topObject, splashObject])
        {
            if (part != null) _topAndSplash = [.. _topAndSplash, .. part.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        }
        if (originalColor.A == 0) originalColor = currentColor;
        ChangeAmountInternal(0, tint: null, force: true);
        if (pouringParticleEntity == null) return;
        _stream = new VesselStream(pouringParticleEntity);
        WhenGone(_stream.ComeHome);
        if (pouringParticleEntity.GetComponent<SortingGroup>() is null)
            Log.Error($"Please put a SortingGroup on your pouring psEntity in {Name}", this);
    }

    /// <summary>Draws it as it is now; also for whoever shows it between two frames.</summary>
    public void Update()
    {
        SnapAmount();
        if (shouldAutoChangeAmount)
            shouldAutoChangeAmount = Flows(ChangeAmountInternal(autoChangeAmountBy * Time.Delta, tint: null, force: false));

        splashObject.OrNone()?.Transform.LocalScale = new Vector3(Percent);
        if (liqduiModuleLevels?.target.OrNone() is { } surface) liqduiModuleLevels.Update(surface.Angle);
        liquidModuleTransform?.Update();
    }

    protected override void Update(float seconds)
    {
        ForgetLostTarget();
        PourOut(seconds);
        Update();
    }

    /// <returns>How much it really took, or gave.</returns>
    public float AddAmount(float amount, bool force = false) => ChangeAmountInternal(amount, tint: null, force);

    /// <summary>For a machine to call in each frame.</summary>
    /// <param name="rate">Units a second; negative to empty it.</param>
    /// <param name="tint">The colour that flows in.</param>
    /// <param name="force">Also a vessel that is full or empty already is drawn anew.</param>
    /// <returns>How much it really took, or gave, in this frame.</returns>
    public float ChangeAmount(float rate, Color? tint = null, bool force = false) =>
        ChangeAmountInternal(rate * Time.Delta, tint, force);

    public override void ChangeColor(Color color)
    {
        if (!constantColor)
        {
            currentColor = color;
            TintParts();
        }
        TintTopAndSplash();
    }

    public Color GetColor() => currentColor;

    public void StartAutoFill() => StartAutoChange(pourSpeed);

    public void StartAutoEmpty() => StartAutoChange(-pourSpeed);

    /// <summary>It fills or empties by itself until it is full or empty, also after a load.</summary>
    public void StartAutoChange(float rate)
    {
        shouldAutoChangeAmount = rate != 0 && !(rate < 0 ? IsEmpty : IsFull);
        if (shouldAutoChangeAmount) autoChangeAmountBy = rate;
    }

    public void StopAutoChange() => shouldAutoChangeAmount = false;

    private static bool IsNear(float a, float b) => MathF.Abs(a - b) < DROP;

    private static bool Flows(float change) => !Maths.Approximately(change, 0);

    private float CapacityOf(LiquidVolume volume)
    {
        if (volume is LiquidVolume.Small) return SMALL_VOLUME_VALUE;
        if (volume is LiquidVolume.Medium) return MEDIUM_VOLUME_VALUE;
        if (volume is LiquidVolume.Large) return LARGE_VOLUME_VALUE;
        Log.Warning($"{GetType().Name} Volume value not defined for {volume}", this);
        return 0;
    }

    private float ChangeAmountInternal(float delta, Color? tint, bool force)
    {
        SnapAmount();
        bool isAtItsEnd = (delta > 0 && IsNear(amount, maxVolume)) || (delta < 0 && IsNear(amount, 0));
        if (isAtItsEnd && !force) return 0;

        if (delta > 0 && amount + delta > maxVolume) delta = maxVolume - amount;
        else if (amount + delta < 0) delta = -amount;
        Amount = amount + delta;
        if (!constantColor)
        {
            if (delta > 0 && tint is { } color) currentColor = Color.Lerp(currentColor, color, delta / amount);
            TintParts();
        }
        ShowTop();
        TintTopAndSplash();
        return delta;
    }

    private void SnapAmount()
    {
        if (IsNear(amount, 0)) Amount = 0;
        else if (IsNear(amount, maxVolume)) Amount = maxVolume;
    }

    private void TintParts()
    {
        if (tintEntity && pouringParticleEntity is { HasSystem: true }) pouringParticleEntity.ChangeColor(currentColor);
        if (tintLevels) liqduiModuleLevels?.Tint(currentColor);
        if (tintTransf) liquidModuleTransform?.Tint(currentColor);
    }

    private void TintTopAndSplash()
    {
        foreach (SpriteRenderer renderer in _topAndSplash) renderer.FlatLightSpriteRendererSetColor(currentColor);
    }

    private void ShowTop()
    {
        if (topObject == null) return;
        if (!topObject.IsActiveSelf && IsNear(Percent, 1)) topObject.IsActiveSelf = true;
        else if (topObject.IsActiveSelf && Percent < 1) topObject.IsActiveSelf = false;
    }
}
