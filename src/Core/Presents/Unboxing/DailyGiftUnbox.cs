namespace Framework.Core;

/// <summary>
/// A box that opens over the whole screen and shows the skins that are in it. An <see cref="Animator"/> moves all its parts. The animation
/// also plays the sounds and says when it is over, by calling the methods of this class.
/// </summary>
public class DailyGiftUnbox : Behaviour
{
    private const float SECONDS_BEFORE_DESTROYED = 3; // after the animation

    public Image? box;
    public Image? icon; // the skin of a daily gift
    public Image[] icons = []; // places for the skins that a truck has brought
    public AudioClip[] sounds = []; // the first is the box's, and the next ones belong to the skins in icons

    // Two sources, so that two sounds can play at a time.
    private AudioSource? _firstSource;
    private AudioSource? _secondSource;

    public event Action? OnAnimationComplete;

    /// <summary>How many of <see cref="icons"/> show a skin.</summary>
    public int bought { get; set; }

    protected override void WhenCreated()
    {
        List<AudioSource> sources = GetComponentsBelow<AudioSource>();
        _firstSource = sources.ElementAtOrDefault(0);
        _secondSource = sources.ElementAtOrDefault(1);
        if (sources.Count == 0) Debug.LogError($"{GetType().Name} needs an AdioSource to play sounds.", this);
        foreach (AudioSource source in sources.Take(2))
        {
            source.Loop = source.PlayOnStart = false;
            source.Stop();
        }
    }

    protected override void Start() => icon?.SetNativeSize();

    /// <summary>Plays the sound of the box (0) or of a skin (from 1), unless the box has no such skin.</summary>
    public void PlaySounds(int index)
    {
        if (index <= bought) Play(_firstSource, index);
    }

    /// <summary>Plays any of <see cref="sounds"/>, beside one that <see cref="PlaySounds"/> has started.</summary>
    public void PlaySounds2(int index) => Play(_secondSource, index);

    public void CompleteAnimation()
    {
        // An exception in a listener must not keep the box on the screen.
        Guarded.CallEach(OnAnimationComplete, this);
        GetComponent<Image>()?.IsEnabled = false;
        Destroy(GameObject, SECONDS_BEFORE_DESTROYED);
    }

    /// <summary>Shows the pictures of skins in the first of <see cref="icons"/>, and hides the others.</summary>
    internal void Fill(Sprite?[] skins)
    {
        bought = skins.Length;
        foreach ((int slot, Image image) in icons.Index())
        {
            image.GameObject.IsActiveSelf = slot < skins.Length;
            if (slot >= skins.Length) continue;
            image.Sprite = skins[slot];
            image.SetNativeSize();
        }
    }

    private void Play(AudioSource? source, int index)
    {
        if (source == null || index < 0 || index >= sounds.Length) return;
        source.Stop();
        source.Clip = sounds[index];
        source.Play();
    }
}
