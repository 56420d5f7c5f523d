namespace Framework.Core;

/// <summary>A box that opens over the whole screen. Its animation calls for the sounds, and says when it is over.</summary>
public class DailyGiftUnbox : Behaviour
{
    private const float LINGERS_FOR = 3; // seconds

    public Image? box;
    public Image? icon;
    public Image[] icons = []; // for the several skins of a truck
    public AudioClip[] sounds = [];

    private AudioSource? audioSource;
    private AudioSource? audioSource2;

    public event Action? OnAnimationComplete;

    /// <summary>How many of <see cref="icons"/> show a skin.</summary>
    public int bought { get; set; }

    protected override void WhenCreated()
    {
        List<AudioSource> sources = GetComponentsBelow<AudioSource>();
        audioSource = sources.ElementAtOrDefault(0);
        audioSource2 = sources.ElementAtOrDefault(1);
        if (sources.Count == 0) Debug.LogError($"{GetType().Name} needs an AdioSource to play sounds.", this);
        foreach (AudioSource source in sources.Take(2))
        {
            source.Loop = source.PlayOnStart = false;
            source.Stop();
        }
    }

    protected override void Start() => icon?.SetNativeSize();

    /// <summary>Sound 0 is the box's, and each later one that of a skin: those of skins that are not there stay silent.</summary>
    public void PlaySounds(int index)
    {
        if (index <= bought) Play(audioSource, index);
    }

    public void PlaySounds2(int index) => Play(audioSource2, index);

    public void CompleteAnimation()
    {
        // A listener that fails must not leave the screen covered.
        Guarded.CallEach(OnAnimationComplete, this);
        GetComponent<Image>()?.IsEnabled = false;
        Destroy(GameObject, LINGERS_FOR);
    }

    /// <summary>Shows these in the first of <see cref="icons"/>, and hides the others.</summary>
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
