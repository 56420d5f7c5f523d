using Framework.Actions;

namespace Framework.Extensions;

/// <summary>What is known of a vessel: how much it holds of which colour, how that is drawn, and how it is poured.</summary>
public abstract class LiquidItemBase : Prop
{
    public const float SMALL_VOLUME_VALUE = 0.25f;
    public const float MEDIUM_VOLUME_VALUE = 0.5f;
    public const float LARGE_VOLUME_VALUE = 1;
    public const float DRINKING_SPEED = 0.25f; // units a second
    public const float POURING_SPEED = 0.25f; // units a second

    public FrameworkEvent PouringStart = new();
    public FrameworkEvent PouringEnd = new();
    public FrameworkEvent DrinkingStart = new();
    public FrameworkEvent DrinkingEnd = new();
    public FrameworkEvent BecameEmpty = new();
    public FrameworkEvent BecameFull = new();
    public LiquidVolume contentVolume = LiquidVolume.Medium;
    public float maxVolume; // 0: that of the class above
    public float amount = 1;
    public float pourSpeed = POURING_SPEED;
    public float rotation = -90; // how far it tilts to pour, clockwise
    // The latter comes back with the thing itself.
    public Color currentColor = Color.White;
    public Color originalColor;
    public SocketTag[] pouringSocketTags = [];
    public SocketTag[] drinkingSocketTags = []; // only the save format asks for them
    public ParticleSystemEntity? pouringParticleEntity; // the stream; it has a sorting group
    public ModuleLiquidLevels? liqduiModuleLevels;
    public ModuleLiquidTransform? liquidModuleTransform;
    public GameObject? topObject; // foam: shown while it is full
    public GameObject? splashObject; // as large as it is full
    public bool tintEntity = true;
    public bool tintLevels = true;
    public bool tintTransf = true;
    public bool respawnFull;
    public bool constantColor;
    public Vector2 snapPoint; // from its pivot to the other vessel's mouth
    public AudioClip? pouringSound;
    public AudioClip? drinkingSound;

    [NotSaved] public bool isPouring;
    [NotSaved] public bool isDrinking;

    /// <param name="receiver">The other vessel, if there is one.</param>
    public delegate void FlowDelegate(LiquidItemBase sender, Transform? receiver);

    public event FlowDelegate? OnPourStart;
    public event FlowDelegate? OnPourEnd;
    public event FlowDelegate? OnDrinkStart;
    public event FlowDelegate? OnDrinkEnd;

    public event Action<LiquidItemBase>? OnBecameEmpty;
    public event Action<LiquidItemBase>? OnBecameFull;

    public enum LiquidVolume { Small = 0, Medium = 1, Large = 2 }

    /// <summary>In units, from 0 to <see cref="Volume"/>.</summary>
    public abstract float Amount { get; set; }

    /// <summary>From 0 for empty to 1 for full.</summary>
    public abstract float Percent { get; }

    public abstract float Volume { get; }

    public abstract void StartDrinking(bool silent);

    public abstract void StopDrinking();

    public abstract void ChangeColor(Color color);

    /// <summary>Pours as much as a frame allows; false if nothing flows, or this was the last drop.</summary>
    public abstract bool Pour();

    public abstract void StopPouring();

    protected void DispatchPourStart(Transform? receiver) => Tell(OnPourStart, PouringStart, receiver);

    protected void DispatchPourEnd(Transform? receiver) => Tell(OnPourEnd, PouringEnd, receiver);

    protected void DispatchDrinkStart(Transform? receiver) => Tell(OnDrinkStart, DrinkingStart, receiver);

    protected void DispatchDrinkEnd(Transform? receiver) => Tell(OnDrinkEnd, DrinkingEnd, receiver);

    protected void DispatchBecameEmpty() => Tell(OnBecameEmpty, BecameEmpty);

    protected void DispatchBecameFull() => Tell(OnBecameFull, BecameFull);

    private void Tell(FlowDelegate? code, FrameworkEvent? wired, Transform? receiver)
    {
        code?.Invoke(this, receiver);
        wired?.Invoke();
    }

    private void Tell(Action<LiquidItemBase>? code, FrameworkEvent? wired)
    {
        code?.Invoke(this);
        wired?.Invoke();
    }
}
