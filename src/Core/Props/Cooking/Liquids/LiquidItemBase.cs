using Framework.Actions;

namespace Framework.Extensions;

/// <summary>The base of vessels: how much liquid of which colour is in one, how that is drawn, and how it is poured.</summary>
/// <remarks>
/// Amounts are in units, of which a large vessel holds one. Saves contain the names of the fields, so the misspelt ones can't be corrected.
/// </remarks>
public abstract class LiquidItemBase : Prop
{
    public const float SMALL_VOLUME_VALUE = 0.25f;
    public const float MEDIUM_VOLUME_VALUE = 0.5f;
    public const float LARGE_VOLUME_VALUE = 1;
    public const float DRINKING_SPEED = 0.25f; // units a second
    public const float POURING_SPEED = 0.25f; // units a second

    // Content listens to these events. Components listen to the C# events below, which are raised just before them.
    public FrameworkEvent PouringStart = new();
    public FrameworkEvent PouringEnd = new();
    public FrameworkEvent DrinkingStart = new();
    public FrameworkEvent DrinkingEnd = new();
    public FrameworkEvent BecameEmpty = new();
    public FrameworkEvent BecameFull = new();

    // How much the vessel holds, and how it pours.
    public LiquidVolume contentVolume = LiquidVolume.Medium; // only read if maxVolume is 0
    public float maxVolume; // units; if this is 0, the vessel gets the capacity that contentVolume names when it is created
    public float amount = 1; // units; set it through Amount, which also raises events
    public float pourSpeed = POURING_SPEED; // units a second
    public float rotation = -90; // degrees by which the vessel tilts to pour; positive is clockwise

    // The liquid, and how it is drawn.
    public Color currentColor = Color.White;
    public Color originalColor; // currentColor gets this when the vessel comes back; if transparent, the vessel's first colour is kept here
    public SocketTag[] pouringSocketTags = [];
    public SocketTag[] drinkingSocketTags = []; // only the save format asks for them
    public ParticleSystemEntity? pouringParticleEntity; // the stream; it needs a sorting group
    public ModuleLiquidLevels? liqduiModuleLevels; // draws the liquid seen from the side
    public ModuleLiquidTransform? liquidModuleTransform; // draws the liquid seen from above
    public GameObject? topObject; // foam, which is shown only on a full vessel
    public GameObject? splashObject; // grows with the amount
    public bool tintEntity = true; // currentColor tints the stream
    public bool tintLevels = true; // currentColor tints what liqduiModuleLevels draws
    public bool tintTransf = true; // currentColor tints what liquidModuleTransform draws

    public bool respawnFull; // the vessel is full when it comes back; otherwise it is empty
    public bool constantColor; // the colour never changes, and the vessel fills up again after it was poured out
    public Vector2 snapPoint; // where the other vessel's mouth is while this one pours, seen from this one's pivot
    public AudioClip? pouringSound;
    public AudioClip? drinkingSound;

    [NotSaved] public bool isPouring;
    [NotSaved] public bool isDrinking; // somebody drinks from the vessel

    /// <param name="sender">The vessel from which liquid runs, or somebody drinks.</param>
    /// <param name="receiver">The vessel into which the sender pours, or over which it is held. Mostly null while somebody drinks.</param>
    public delegate void FlowDelegate(LiquidItemBase sender, Transform? receiver);

    public event FlowDelegate? OnPourStart;
    public event FlowDelegate? OnPourEnd;
    public event FlowDelegate? OnDrinkStart;
    public event FlowDelegate? OnDrinkEnd;

    public event Action<LiquidItemBase>? OnBecameEmpty;
    public event Action<LiquidItemBase>? OnBecameFull;

    public enum LiquidVolume { Small = 0, Medium = 1, Large = 2 }

    /// <summary>How much is in the vessel, in units from 0 to <see cref="Volume"/>.</summary>
    public abstract float Amount { get; set; }

    /// <summary>How full the vessel is, from 0 for empty to 1 for full.</summary>
    public abstract float Percent { get; }

    /// <summary>How many units the vessel can hold.</summary>
    public abstract float Volume { get; }

    /// <param name="silent">Whether the drinking makes no sound.</param>
    public abstract void StartDrinking(bool silent);

    public abstract void StopDrinking();

    public abstract void ChangeColor(Color color);

    /// <summary>Pours into the other vessel for one frame.</summary>
    /// <returns>Whether there is more to pour. It is false if nothing ran, or if this was the last drop.</returns>
    public abstract bool Pour();

    public abstract void StopPouring();

    protected void DispatchPourStart(Transform? receiver) => Tell(OnPourStart, PouringStart, receiver);

    protected void DispatchPourEnd(Transform? receiver) => Tell(OnPourEnd, PouringEnd, receiver);

    protected void DispatchDrinkStart(Transform? receiver) => Tell(OnDrinkStart, DrinkingStart, receiver);

    protected void DispatchDrinkEnd(Transform? receiver) => Tell(OnDrinkEnd, DrinkingEnd, receiver);

    protected void DispatchBecameEmpty() => Tell(OnBecameEmpty, BecameEmpty);

    protected void DispatchBecameFull() => Tell(OnBecameFull, BecameFull);

    private void Tell(FlowDelegate? codeEvent, FrameworkEvent? wiredEvent, Transform? receiver)
    {
        codeEvent?.Invoke(this, receiver);
        wiredEvent?.Invoke();
    }

    private void Tell(Action<LiquidItemBase>? codeEvent, FrameworkEvent? wiredEvent)
    {
        codeEvent?.Invoke(this);
        wiredEvent?.Invoke();
    }
}
