using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

// The clothes in the machine. While they are in the drum, they are hidden, and a child sees a cloth for each of them through the window. So
// there are three lists in the same order: the things in the socket, colorsClothesFromMachine, and the cloths that are shown.
public partial class WashingMachine
{
    /// <summary>The name of the key tag of wiping cloths, which can be washed.</summary>
    public const string WIPING_CLOTH_KIND = "WiperTowel";

    /// <summary>The name of the socket tag of other things that can be washed and are no clothes, such as plush toys.</summary>
    public const string WASHABLE_TAG = "WASHING";

    /// <summary>
    /// The key that makes dirty things clean. A wash sends it to all things in the drum, as a sponge does to what it rubs.
    /// </summary>
    public const string CLEANING_KEY = "wash";

    private SpriteRenderer[] _cloths = []; // in the window; the first ones are shown
    private Clickable _takeOutArea = null!; // a finger that presses it takes the last thing out of the drum

    /// <summary>The area over which clothes are let go to come into the drum.</summary>
    private Collider2D? Opening => socket.GetComponent<Collider2D>();

    /// <summary>Shows a cloth for each colour in <see cref="colorsClothesFromMachine"/>.</summary>
    public void ShowClothSpritesFromMachine()
    {
        foreach (Color color in colorsClothesFromMachine) ShowCloth(color);
        CheckClothesOutClickable();
    }

    /// <summary>Lets a finger take clothes out if the door is open and there are any, and otherwise not.</summary>
    public void CheckClothesOutClickable() => _takeOutArea.clickableCollider.IsEnabled = _door.isOn && socket.Count > 0;

    /// <param name="drum">Its children are the cloths.</param>
    private void StartWithClothes(Transform drum)
    {
        _cloths = [.. drum.Children.Select(cloth => cloth.GetRequiredComponent<SpriteRenderer>())];
        _takeOutArea = FindPart<Clickable>(getClothesOutIndex);
        WhenPressed(_takeOutArea, TakeLastOut);
        WhenReceived(socket, Drum_OnReceived);
        WhenRemoved(socket, _ => ForgetLastColor());
        TakesOnly(socket, IsWashable);

        // Held over the drum, clothes stay under the finger, instead of showing where in the drum they would come to lie.
        WhenOffered(socket, item => SetPreview(item, isEnabled: false));
        WhenOfferEnds(socket, item => SetPreview(item, isEnabled: true));

        _door.OnAnimationExecute += Door_OnTurned;
        _door.OnAnimationRevert += Door_OnTurned;
        WhenGone(() => _door.OnAnimationExecute -= Door_OnTurned);
        WhenGone(() => _door.OnAnimationRevert -= Door_OnTurned);

        ShowWhatWasSavedInDrum();
        Opening?.IsEnabled = _door.isOn;
        CheckClothesOutClickable();
    }

    private void ShowWhatWasSavedInDrum()
    {
        foreach (SpriteRenderer cloth in _cloths) cloth.GameObject.IsActiveSelf = false;
        colorsClothesFromMachine = [];
        foreach (SocketHandlerBase item in socket.Elements.ToArray()) Drum_OnReceived(item);
    }

    private void Door_OnTurned(object sender, int index, int length)
    {
        if (_door.isOn) StopWashingClothesAnimation();
        Opening?.IsEnabled = _door.isOn;
        CheckClothesOutClickable();
    }

    private void Drum_OnReceived(SocketHandlerBase item)
    {
        socket.DeactivateAllElements(); // hides the new thing, like the others
        Color color = FindColor(item);
        ShowCloth(color);
        colorsClothesFromMachine.Add(color);
        CheckClothesOutClickable();
    }

    // The last colour is that of the thing that has left the drum: only TakeLastOut takes out a single thing.
    private void ForgetLastColor()
    {
        HideLastCloth(); // also if there are more things than cloths, so that a child sees the washing become less
        if (colorsClothesFromMachine.Count > 0) colorsClothesFromMachine.RemoveAt(colorsClothesFromMachine.Count - 1);
        CheckClothesOutClickable();
    }

    private void CleanClothes()
    {
        foreach (SocketHandlerBase item in socket.Elements.ToArray())
        {
            foreach (ActionReaction skin in item.GetComponentsBelow<ActionReaction>(includeInactive: true)) skin.AnswerHidden(CLEANING_KEY);
        }
    }

    private void TakeLastOut()
    {
        if (socket.Elements.LastOrDefault() is not { } item || !socket.TryToRemove(item, drop: true)) return;
        if (item.GetComponent(out Draggable? garment)) this.GiveToFingerOn(_takeOutArea, garment);
    }

    /// <summary>Shows one more cloth. If there are more clothes than cloths, the last ones aren't seen.</summary>
    private void ShowCloth(Color color)
    {
        if (Array.Find(_cloths, cloth => !IsShown(cloth)) is not { } cloth) return;
        cloth.GameObject.IsActiveSelf = true;
        Tint(cloth, color);
    }

    private void HideLastCloth()
    {
        if (Array.FindLast(_cloths, IsShown) is not { } cloth) return;
        Tint(cloth, Color.White); // as it was drawn
        cloth.GameObject.IsActiveSelf = false;
    }

    private static bool IsShown(SpriteRenderer cloth) => cloth.GameObject.IsActiveSelf;

    private static void Tint(SpriteRenderer cloth, Color color)
    {
        ActionSpriteTint tint = cloth.GetRequiredComponent<ActionSpriteTint>();
        tint.SetExecuteColor(color);
        tint.Execute();
    }

    private static void SetPreview(SocketHandlerBase item, bool isEnabled) =>
        item.GetComponent<DraggablePreview>()?.IsEnabled = isEnabled;

    private static bool IsWashable(SocketHandlerBase item)
    {
        bool isGarment = item.GetComponent<Outfit>() is not null;
        bool isWipingCloth = item.GetComponent<Draggable>()?.keyTag?.Name == WIPING_CLOTH_KIND;
        return isGarment || isWipingCloth || item.HasTag(WASHABLE_TAG, exactComparison: true) is not null;
    }

    /// <summary>Finds the colour with which a garment was dyed, or else the colour in which the thing was drawn.</summary>
    private static Color FindColor(SocketHandlerBase item)
    {
        Color dye = item.GetComponent<Outfit>() is { } garment ? FindDye(garment) : default;
        return dye == default ? FindDrawnColor(item) : dye;
    }

    /// <summary>
    /// Finds the colour of the dye on a folded garment's first picture. A garment that can't be folded has the first dye that is a colour,
    /// and not a grey.
    /// </summary>
    /// <returns>The default colour if the garment isn't dyed.</returns>
    private static Color FindDye(Outfit garment)
    {
        if (garment.folded is [var firstPicture, ..]) return garment.tintChannels.ElementAtOrDefault(firstPicture.channel);
        return Array.Find(garment.tintChannels, HasHue);
    }

    /// <summary>
    /// Whether the hue of a colour is other than 0. That of greys is 0, but so is that of pure red, which counts as a grey here.
    /// </summary>
    private static bool HasHue(Color color) => color.G != color.B || color.R < color.G;

    /// <summary>
    /// Finds the colour that the largest part of a thing's picture has, without the light of the room. This looks at each pixel, but only
    /// when something comes into the drum.
    /// </summary>
    private static Color FindDrawnColor(SocketHandlerBase item)
    {
        FlatLightReceiver? look = item.GetComponentBelow<FlatLightReceiver>(includeInactive: true);
        if (look?.GetRendererInMyList(0)?.Sprite is not { } picture) return Color.White;
        var pixelsByColor = picture.Texture.GetPixels().Where(pixel => pixel.A > 0).GroupBy(pixel => pixel);
        Color commonest = pixelsByColor.MaxBy(pixels => pixels.Count())?.Key ?? Color.White;
        return look.GetOriginalColor(0) * commonest;
    }
}
