using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The part of a helipad's desk that paints the big helicopter and puts stickers on it. The child first tries colours and stickers on a
/// small model, and then presses a button to give them to the big helicopter. The device remembers the choice, even if a new world is
/// begun.
/// </summary>
[Saved]
public sealed class PimpMyHelicopter : Prop
{
    // The names by which the device remembers the choice.
    private const string KEY_COLOR = "HelicopterPimpColor";
    private const string KEY_STICKER = "HelicopterPimpSticker";

    public Color[] helicopterColors = [];

    // The designs of stickers. Each list has an entry for each design.
    public HelicopterStickers[] bigHelicopterStickers = [];
    public Sprite[] smallHelicopterStickers = []; // the sticker on the model
    public Vector2[] smallHelicopterStickerPositions = [];

    public bool disableMiniHelicopter = true; // whether the model is hidden while the child chooses nothing
    public Clickable applyButton = null!; // gives the model's look to the big helicopter
    public Clickable colorsButton = null!;
    public Clickable stickersButton = null!;
    public Clickable nextArrowButton = null!;
    public Clickable previousArrowButton = null!;
    public SpriteRenderer[] bigPartsToColor = [];
    public SpriteRenderer[] smallPartsToColor = [];
    public SpriteRenderer smallHelicopterSticker = null!; // shows the sticker on the model
    public GameObject miniHelicopter = null!; // the model
    public ActionSpriteTint helicopterColorTinter = null!; // colours one part after another

    // The two pictures of each door: shut, and open.
    public ActionGameObjectAnimator doorFront = null!;
    public ActionGameObjectAnimator doorBack = null!;

    // What the arrow buttons change. SetChoice changes these two, so that at most one of them is true.
    public bool isChangingColor;
    public bool isChangingSticker;

    private int _colorIndex;
    private int _stickerIndex;

    protected override void Start()
    {
        WhenTapped(applyButton, PressedApply);
        WhenTapped(colorsButton, PressedColors);
        WhenTapped(stickersButton, PressedStickers);
        WhenTapped(nextArrowButton, PressedNext);
        WhenTapped(previousArrowButton, PressedPrevious);
        WhenLoaded(LoadCustomizations);
        BeforeSave(SaveCurrentCustomizations);
    }

    /// <summary>Gives the remembered look to both helicopters.</summary>
    public void LoadCustomizations()
    {
        _colorIndex = LoadIndex(KEY_COLOR, _colorIndex, helicopterColors.Length);
        _stickerIndex = LoadIndex(KEY_STICKER, _stickerIndex, bigHelicopterStickers.Length);
        Paint(smallPartsToColor);
        StickOnModel();
        PressedApply();
    }

    /// <summary>Remembers the look of the model.</summary>
    public void SaveCurrentCustomizations()
    {
        Preferences.SetInt(KEY_COLOR, _colorIndex);
        Preferences.SetInt(KEY_STICKER, _stickerIndex);
    }

    /// <summary>Forgets the remembered look.</summary>
    public void DeleteCustomizations()
    {
        Preferences.Delete(KEY_COLOR);
        Preferences.Delete(KEY_STICKER);
    }

    /// <summary>Starts or ends choosing a colour.</summary>
    public void PressedColors() => SetChoice(color: !isChangingColor, sticker: false);

    /// <summary>Starts or ends choosing stickers.</summary>
    public void PressedStickers() => SetChoice(color: false, sticker: !isChangingSticker);

    /// <summary>Shows the next colour or design on the model.</summary>
    public void PressedNext() => ShowOther(isNext: true);

    /// <summary>Shows the previous colour or design on the model.</summary>
    public void PressedPrevious() => ShowOther(isNext: false);

    /// <summary>Gives the model's colour and stickers to the big helicopter.</summary>
    public void PressedApply()
    {
        Paint(bigPartsToColor);
        bigHelicopterStickers[_stickerIndex].SetSprites();
    }

    /// <summary>Chooses the next or the previous colour. After the last one comes the first.</summary>
    /// <param name="increment">Whether to choose the next one.</param>
    /// <returns>The index of the chosen colour.</returns>
    public int SafeColorIndex(bool increment)
    {
        _colorIndex = Step(_colorIndex, helicopterColors.Length, increment);
        return _colorIndex;
    }

    /// <summary>Chooses the next or the previous design of stickers. After the last one comes the first.</summary>
    /// <param name="increment">Whether to choose the next one.</param>
    /// <returns>The index of the chosen design.</returns>
    public int SafeStickerIndex(bool increment)
    {
        _stickerIndex = Step(_stickerIndex, bigHelicopterStickers.Length, increment);
        return _stickerIndex;
    }

    // The game doesn't call the next two. They are for whoever arranges the stickers on the doors.
    public void OpenDoorsEditor() => SetDoors(areOpen: true);

    public void CloseDoorsEditor() => SetDoors(areOpen: false);

    private static int Step(int index, int count, bool increment)
    {
        int step = increment ? 1 : -1;
        return (index + step + count) % count;
    }

    /// <summary>Returns a remembered index, or 0 if this version of the game has fewer things to choose from.</summary>
    /// <param name="defaultIndex">What to return if nothing is remembered.</param>
    private static int LoadIndex(string key, int defaultIndex, int count)
    {
        int index = Preferences.GetInt(key, defaultIndex);
        return index >= 0 && index < count ? index : 0;
    }

    /// <summary>Sets what the child chooses with the arrows, and shows the model meanwhile.</summary>
    private void SetChoice(bool color, bool sticker)
    {
        isChangingColor = color;
        isChangingSticker = sticker;
        if (color || sticker)
        {
            miniHelicopter.IsActiveSelf = true;
            Paint(smallPartsToColor);
            StickOnModel();
        }
        else if (disableMiniHelicopter)
        {
            miniHelicopter.IsActiveSelf = false;
        }
    }

    private void ShowOther(bool isNext)
    {
        if (isChangingColor)
        {
            SafeColorIndex(isNext);
            Paint(smallPartsToColor);
        }
        if (isChangingSticker)
        {
            SafeStickerIndex(isNext);
            StickOnModel();
        }
    }

    private void StickOnModel() => HelicopterStickers.Stick(
        smallHelicopterSticker, smallHelicopterStickers[_stickerIndex], smallHelicopterStickerPositions[_stickerIndex]);

    /// <summary>Gives the chosen colour to all parts of a helicopter.</summary>
    private void Paint(SpriteRenderer[] parts)
    {
        helicopterColorTinter.SetExecuteColor(helicopterColors[_colorIndex]);
        foreach (SpriteRenderer part in parts)
        {
            // The tinter can fade only one part at a time, so it ends each fade at once.
            helicopterColorTinter.SetTarget(part.Transform);
            helicopterColorTinter.Execute();
            helicopterColorTinter.Halt(finish: true);
        }
    }

    private void SetDoors(bool areOpen)
    {
        SetDoor(doorFront, areOpen);
        SetDoor(doorBack, areOpen);
    }

    private static void SetDoor(ActionGameObjectAnimator door, bool isOpen)
    {
        door.gameObjects[0].IsActiveSelf = !isOpen;
        door.gameObjects[1].IsActiveSelf = isOpen;
    }
}
