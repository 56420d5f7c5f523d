using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A tanning bed. A person in the bed can choose between two shades that are a little darker than their skin. After some seconds under the
/// lamps they have that shade, and lose it again after a while.
/// </summary>
[Saved]
public class CharacterColorChange : Prop
{
    private const int SHADES_TO_CHOOSE_FROM = 2;

    // For people whose skin is darker than all shades of the lists.
    private static readonly Color _shadeForDarkestSkin = new(0.6784f, 0.3528f, 0.1568f, 1);

    public Color[] colorsWhite = []; // shades for light skin, from light to dark
    public Color[] colorsBlack = []; // shades for dark skin, from light to dark
    public Color blackCheck; // skin counts as dark if it is not brighter than this
    public SpriteRenderer? colorSprite; // shows the chosen shade
    public Socket? socket; // holds the person in the bed
    public float colorChangeTime; // seconds under the lamps
    public float colorResetTime = 30; // seconds until the shade is gone
    public FrameworkEvent onColorChangeStart = new();
    public FrameworkEvent onColorChangeEnd = new();
    public FrameworkEvent onColorChangeCanceled = new();

    private readonly Dictionary<CharacterController, Routine?> _tans = []; // all people who are under the lamps, or have a shade
    private ShadeChoice _choice = new([]); // of the person who lay down last; without shades at first

    protected override void Start()
    {
        WhenReceived(socket, item => SetupColors(item.GetComponent<CharacterController>()));
        BeforeSave(EndAllTans);
        SetupColors(socket.OrNone()?.Elements.FirstOrDefault().OrNone()?.GetComponent<CharacterController>());
    }

    /// <summary>Chooses the next shade.</summary>
    public void IncrementColorIndex() => ChangeShade(1);

    /// <summary>Chooses the shade before.</summary>
    public void DecrementColorIndex() => ChangeShade(-1);

    /// <summary>Switches the lamps on for the person in the bed. If they were on already, the time begins anew.</summary>
    public void SetupCharacter()
    {
        List<CharacterController>? people = socket.OrNone()?.GetComponentsBelow<CharacterController>();
        if (people is not { Count: > 0 }) return;
        CharacterController person = people[0];

        // The socket doesn't tell of somebody who came inside another thing. They take the choice of the person before, if there was one.
        if (_choice.Shades.Length == 0) SetupColors(person);
        StopRoutine(_tans.GetValueOrDefault(person));
        _tans[person] = StartRoutine(IE_Tan(person, _choice));
    }

    /// <summary>Returns how bright a colour seems to the eye, which sees green best and blue worst.</summary>
    private static float BrightnessOf(Color color) => (299 * color.R + 587 * color.G + 114 * color.B) / 1000;

    /// <summary>
    /// Lets a person choose from the lightest shades that are not brighter than their skin, and shows the first of these.
    /// </summary>
    private void SetupColors(CharacterController? person)
    {
        if (person is null) return;
        float skin = BrightnessOf(person.skinColor);
        Color[] allShades = skin <= BrightnessOf(blackCheck) ? colorsBlack : colorsWhite;
        Color[] shades = [.. allShades.Where(shade => BrightnessOf(shade) <= skin).Take(SHADES_TO_CHOOSE_FROM)];
        _choice = new ShadeChoice(shades.Length > 0 ? shades : [_shadeForDarkestSkin]);
        ShowChoice();
    }

    /// <summary>Chooses another shade for the person in the bed, and shows it.</summary>
    /// <param name="step">How many shades further. After the last shade comes the first.</param>
    private void ChangeShade(int step)
    {
        int count = _choice.Shades.Length;
        if (socket is not { Count: > 0 } || count == 0) return;
        _choice.Index = (_choice.Index + step + count) % count;
        ShowChoice();
    }

    private void ShowChoice()
    {
        if (socket is { Count: > 0 }) colorSprite.OrNone()?.SetUnlitColor(_choice.Chosen);
    }

    /// <param name="choice">
    /// The choice of this person. The next person in the bed has a choice of their own, so they don't change this one.
    /// </param>
    private IEnumerator IE_Tan(CharacterController person, ShadeChoice choice)
    {
        onColorChangeStart?.Invoke();
        yield return Wait.Seconds(colorChangeTime);
        onColorChangeEnd?.Invoke();
        person.OrNone()?.SetSkinColor(choice.Chosen, save: false);
        yield return Wait.Seconds(colorResetTime);
        person.OrNone()?.ResetSkinColor();
        _tans.Remove(person);
    }

    /// <summary>Gives everybody their own colour back, and lets content switch the lamps off.</summary>
    private void EndAllTans()
    {
        foreach ((CharacterController person, Routine? tan) in _tans)
        {
            StopRoutine(tan);
            person.OrNone()?.ResetSkinColor();
        }
        _tans.Clear();
        onColorChangeCanceled?.Invoke();
    }

    /// <summary>The shades from which one person can choose, and the one that is chosen now.</summary>
    private sealed class ShadeChoice(Color[] shades)
    {
        public Color[] Shades => shades;

        public int Index { get; set; }

        public Color Chosen => shades[Index];
    }
}
