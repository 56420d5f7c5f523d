namespace Framework.Core;

/// <summary>
/// A box that opens over the whole screen and shows the skins that are in it. An <see cref="Animator"/> moves all its parts. The animation
/// also plays the sounds and says when it is over, by calling the methods of this class.
/// </summary>
public class DailyGiftUnbox : Behaviour
{
    private const float SECONDS_BEFORE_DESTROYED = 3; // after the animation

    public Image? box;
    public Image? icon; // only in the box of a daily gift: its skin
    public Image[] icons = []; // only in the box that a truck has brought: places for its skins
    public AudioClip[] sounds = []; // the box's own, and then one for each of the icons: that of icons[0] is sounds[1]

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
            source.PlayOnStart = false;
            source.Loop = false;
            source.Stop();
        }
    }

    protected override void Start() => icon?.SetNativeSize();

    // The animation calls the next three methods by their names.

    /// <summary>Plays the sound of the box or of a skin.</summary>
    /// <param name="index">0 for the box, and from 1 for the skins. If the box has fewer skins, nothing is played.</param>
    public void PlaySounds(int index)
    {
        if (index <= bought) Play(_firstSource, index);
    }

    /// <summary>Plays any of <see cref="sounds"/>, beside one that <see cref="PlaySounds"/> has started.</summary>
    public void PlaySounds2(int index) => Play(_secondSource, index);

    /// <summary>Tells that the animation is over, and removes the box. Its last sound may still play for a while.</summary>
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
            bool hasSkin = slot < skins.Length;
            image.GameObject.IsActiveSelf = hasSkin;
            if (!hasSkin) continue;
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
