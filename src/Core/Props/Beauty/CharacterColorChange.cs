using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A tanning bed: who lies in it has the chosen shade for a while, which is a little darker than their own.</summary>
[Saved]
public class CharacterColorChange : Prop
{
    private static readonly Color _forTheDarkest = new(0.6784f, 0.3528f, 0.1568f, 1);

    private const int SHADES = 2; // that each is offered

    // For light skin and for dark, from light to dark.
    public Color[] colorsWhite = [];
    public Color[] colorsBlack = [];
    public Color blackCheck; // no brighter than this is dark
    public SpriteRenderer? colorSprite; // shows the chosen shade
    public Socket? socket;
    // Seconds until it shows; for which it lasts.
    public float colorChangeTime;
    public float colorResetTime = 30;
    public FrameworkEvent onColorChangeStart = new();
    public FrameworkEvent onColorChangeEnd = new();
    public FrameworkEvent onColorChangeCanceled = new();

    private readonly Dictionary<CharacterController, Routine?> _characters = []; // those under way, or tanned
    private Offer _offer = new([]);

    protected override void Start()
    {
        WhenReceived(socket, item => SetupColors(item.GetComponent<CharacterController>()));
        BeforeSave(Cancel);
        SetupColors(socket.OrNone()?.Elements.FirstOrDefault().OrNone()?.GetComponent<CharacterController>());
    }

    public void IncrementColorIndex() => Choose(1);

    public void DecrementColorIndex() => Choose(-1);

    /// <summary>Starts it, or starts it anew, for who lies in it.</summary>
    public void SetupCharacter()
    {
        if (socket.OrNone()?.GetComponentsBelow<CharacterController>() is not [var person, ..]) return;
        if (_offer.Shades is []) SetupColors(person); // came along with somebody or something else
        StopRoutine(_characters.GetValueOrDefault(person));
        _characters[person] = StartRoutine(IE_Tan(person, _offer));
    }

    private static float BrightnessOf(Color color) => (299 * color.R + 587 * color.G + 114 * color.B) / 1000;

    private void SetupColors(CharacterController? person)
    {
        if (person is null) return;
        float skin = BrightnessOf(person.skinColor);
        Color[] all = skin <= BrightnessOf(blackCheck) ? colorsBlack : colorsWhite;
        Color[] shades = [.. all.Where(shade => BrightnessOf(shade) <= skin).Take(SHADES)];
        _offer = new Offer(shades is [] ? [_forTheDarkest] : shades);
        Choose(0);
    }

    private void Choose(int step)
    {
        if (socket is not { Count: > 0 } || _offer.Shades is not { Length: > 0 and var count }) return;
        _offer.Index = (_offer.Index + step + count) % count;
        colorSprite.OrNone()?.SetUnlitColor(_offer.Chosen);
    }

    // Whoever leaves the seat meanwhile keeps what was chosen for them, not for the next one.
    private IEnumerator IE_Tan(CharacterController person, Offer offer)
    {
        onColorChangeStart?.Invoke();
        yield return Wait.Seconds(colorChangeTime);
        onColorChangeEnd?.Invoke();
        person.OrNone()?.SetSkinColor(offer.Chosen, save: false);
        yield return Wait.Seconds(colorResetTime);
        person.OrNone()?.ResetSkinColor();
        _characters.Remove(person);
    }

    private void Cancel()
    {
        foreach ((CharacterController person, Routine? tanning) in _characters)
        {
            StopRoutine(tanning);
            person.OrNone()?.ResetSkinColor();
        }
        _characters.Clear();
        onColorChangeCanceled?.Invoke();
    }

    private sealed class Offer(Color[] shades)
    {
        public Color[] Shades => shades;

        public int Index { get; set; }

        public Color Chosen => shades[Index];
    }
}
