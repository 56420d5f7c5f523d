namespace Framework.Extensions;

/// <summary>
/// A vessel, such as a cup, a jug or a basin. A child pours from it into other vessels, where colours mix, and lets people drink from it.
/// </summary>
/// <remarks>
/// This file has the liquid itself: its amount, its colour and its picture. Pouring and drinking have files of their own.
/// </remarks>
[Saved]
public partial class LiquidItem : LiquidItemBase
{
    private const float NEGLIGIBLE_AMOUNT = 0.001f; // units

    public bool shouldAutoChangeAmount; // the vessel fills or empties by itself
    public float autoChangeAmountBy; // units a second; negative while the vessel empties

    private SpriteRenderer[] _topAndSplash = []; // the pictures below topObject and splashObject

    /// <inheritdoc/>
    /// <remarks>Setting this raises the events for a vessel that has become full or empty.</remarks>
    public override float Amount
    {
        get => amount;
        set
        {
            if (value >= maxVolume - NEGLIGIBLE_AMOUNT)
            {
                value = maxVolume;
                if (amount < maxVolume) DispatchBecameFull();
            }
            else if (value <= NEGLIGIBLE_AMOUNT)
            {
                value = 0;
                if (amount > 0) DispatchBecameEmpty();
            }
            amount = value;
            float share = Percent;
            liqduiModuleLevels?.amount = share;
            liquidModuleTransform?.amount = share;
        }
    }

    /// <inheritdoc/>
    public override float Percent
    {
        get
        {
            if (maxVolume <= 0 || IsNear(amount, 0)) return 0;
            return IsNear(amount, maxVolume) ? 1 : amount / maxVolume;
        }
    }

    public override float Volume => maxVolume;

    private bool IsEmpty => Maths.Approximately(Percent, 0);

    private bool IsFull => Maths.Approximately(Percent, 1);

    protected override void WhenCreated()
    {
        if (maxVolume == 0) maxVolume = CapacityOf(contentVolume);
        ListenToHandling();
    }

    protected override void Start()
    {
        if (_draggable is not null) BeforeSave(ComeToRest);
        _topAndSplash = [.. PicturesOf(topObject), .. PicturesOf(splashObject)];
        bool hasOriginalColor = originalColor.A > 0;
        if (!hasOriginalColor) originalColor = currentColor;
        Redraw();

        if (pouringParticleEntity == null) return;
        _stream = new VesselStream(pouringParticleEntity);
        WhenGone(_stream.ClearAndMoveBack);
        if (pouringParticleEntity.GetComponent<SortingGroup>() is null)
            Log.Error($"Please put a SortingGroup on your pouring psEntity in {Name}", this);
    }

    /// <summary>Lets the vessel go on filling or emptying by itself, and draws what is in it now.</summary>
    /// <remarks>This happens in every frame. A vessel that is to be seen before its next frame needs a call of its own.</remarks>
    public void Update()
    {
        RoundAmount();
        if (shouldAutoChangeAmount)
        {
            float change = AddAmount(autoChangeAmountBy * Time.Delta);
            shouldAutoChangeAmount = HasFlowed(change); // ends once the vessel is full or empty
        }

        splashObject.OrNone()?.Transform.LocalScale = new Vector3(Percent);
        if (liqduiModuleLevels?.target.OrNone() is { } surface) liqduiModuleLevels.Update(surface.Angle);
        liquidModuleTransform?.Update();
    }

    protected override void Update(float seconds)
    {
        ForgetLostTarget();
        ContinuePouringOut(seconds);
        Update();
    }

    /// <summary>Adds liquid at once.</summary>
    /// <param name="amount">Units; negative to take liquid out.</param>
    /// <param name="force">Whether to draw the vessel anew even if it is full or empty already.</param>
    /// <returns>How many units the vessel took. It is less than the amount if there was no room; negative for what it gave.</returns>
    public float AddAmount(float amount, bool force = false) => AddLiquid(amount, tint: null, force);

    /// <summary>Lets liquid run in or out for one frame. Call this in every frame for as long as it runs.</summary>
    /// <param name="rate">Units a second; negative to empty the vessel.</param>
    /// <param name="tint">The colour of what runs in; null for that of the liquid in the vessel.</param>
    /// <param name="force">Whether to draw the vessel anew even if it is full or empty already.</param>
    /// <returns>How many units the vessel took in this frame; negative for what it gave, and 0 if it is full or empty.</returns>
    public float ChangeAmount(float rate, Color? tint = null, bool force = false) => AddLiquid(rate * Time.Delta, tint, force);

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

    /// <summary>Lets the vessel fill or empty by itself, until it is full or empty. A save keeps this going.</summary>
    /// <param name="rate">Units a second; negative to empty the vessel.</param>
    public void StartAutoChange(float rate)
    {
        bool isAtItsEnd = rate < 0 ? IsEmpty : IsFull;
        shouldAutoChangeAmount = rate != 0 && !isAtItsEnd;
        if (shouldAutoChangeAmount) autoChangeAmountBy = rate;
    }

    public void StopAutoChange() => shouldAutoChangeAmount = false;

    private static bool IsNear(float a, float b) => MathF.Abs(a - b) < NEGLIGIBLE_AMOUNT;

    /// <param name="change">What <see cref="ChangeAmount"/> has returned.</param>
    private static bool HasFlowed(float change) => !Maths.Approximately(change, 0);

    private static List<SpriteRenderer> PicturesOf(GameObject? part) =>
        part.OrNone()?.GetComponentsBelow<SpriteRenderer>(includeInactive: true) ?? [];

    private float CapacityOf(LiquidVolume volume)
    {
        if (volume is LiquidVolume.Small) return SMALL_VOLUME_VALUE;
        if (volume is LiquidVolume.Medium) return MEDIUM_VOLUME_VALUE;
        if (volume is LiquidVolume.Large) return LARGE_VOLUME_VALUE;
        Log.Warning($"{GetType().Name} Volume value not defined for {volume}", this);
        return 0;
    }

    /// <summary>Adds liquid or takes some out, mixes the colours, and draws the vessel anew.</summary>
    /// <param name="units">Negative to take liquid out.</param>
    /// <param name="force">Whether to draw the vessel anew even if it is full or empty already.</param>
    /// <returns>How many units the vessel took; negative for what it gave.</returns>
    private float AddLiquid(float units, Color? tint, bool force = false)
    {
        RoundAmount();
        bool hasNoRoom = units > 0 && IsNear(amount, maxVolume);
        bool hasNothingLeft = units < 0 && IsNear(amount, 0);
        if (hasNoRoom || hasNothingLeft)
        {
            if (force) Redraw();
            return 0;
        }

        float change = units;
        if (units > 0 && amount + units > maxVolume) change = maxVolume - amount;
        else if (amount + units < 0) change = -amount;
        Amount = amount + change;

        if (!constantColor && change > 0 && tint is { } color) MixIn(color, change);
        ShowColorAndTop();
        return change;
    }

    /// <summary>Mixes the colour of new liquid into that of the vessel. The new liquid is in the vessel already.</summary>
    private void MixIn(Color color, float newUnits)
    {
        float newShare = newUnits / amount;
        currentColor = Color.Lerp(currentColor, color, newShare);
    }

    /// <summary>Draws the vessel with its present amount and colour.</summary>
    private void Redraw()
    {
        Amount = amount; // passes the level on to the parts that draw the surface
        ShowColorAndTop();
    }

    private void ShowColorAndTop()
    {
        if (!constantColor) TintParts();
        ShowTop();
        TintTopAndSplash();
    }

    /// <summary>
    /// Fills a vessel in which only a drop is missing, and empties one in which only a drop is left. <see cref="Amount"/> does so as well,
    /// but content also writes to the field.
    /// </summary>
    private void RoundAmount()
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

    /// <summary>Shows the foam on a full vessel only.</summary>
    private void ShowTop()
    {
        if (topObject == null) return;
        topObject.IsActiveSelf = IsFull;
    }
}
