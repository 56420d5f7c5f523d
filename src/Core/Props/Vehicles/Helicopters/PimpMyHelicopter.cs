using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Paints the big helicopter and puts stickers on it. The child leafs through colours or designs on a small model, and then has
/// the big one take the model's. The choice is kept apart from the room, and outlives its reset.
/// </summary>
[Saved]
public sealed class PimpMyHelicopter : Prop
{
    private const string KEY_COLOR = "HelicopterPimpColor";
    private const string KEY_STICKER = "HelicopterPimpSticker";

    public Color[] helicopterColors = [];
    public HelicopterStickers[] bigHelicopterStickers = [];
    public Sprite[] smallHelicopterStickers = []; // of each design, as are the positions
    public Vector2[] smallHelicopterStickerPositions = [];
    public bool disableMiniHelicopter = true; // the model hides when nothing is being chosen
    public Clickable applyButton = null!;
    public Clickable colorsButton = null!;
    public Clickable stickersButton = null!;
    public Clickable nextArrowButton = null!;
    public Clickable previousArrowButton = null!;
    public SpriteRenderer[] bigPartsToColor = [];
    public SpriteRenderer[] smallPartsToColor = [];
    public SpriteRenderer smallHelicopterSticker = null!;
    public GameObject miniHelicopter = null!;
    public ActionSpriteTint helicopterColorTinter = null!;
    // Shut, then open.
    public ActionGameObjectAnimator doorFront = null!;
    public ActionGameObjectAnimator doorBack = null!;
    public bool isChangingColor;
    public bool isChangingSticker;

    private int colorIndex;
    private int stickerIndex;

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

    public void LoadCustomizations()
    {
        colorIndex = Known(KEY_COLOR, colorIndex, helicopterColors.Length);
        stickerIndex = Known(KEY_STICKER, stickerIndex, bigHelicopterStickers.Length);
        DressModel();
        PressedApply();
    }

    public void SaveCurrentCustomizations()
    {
        Preferences.SetInt(KEY_COLOR, colorIndex);
        Preferences.SetInt(KEY_STICKER, stickerIndex);
    }

    public void DeleteCustomizations()
    {
        Preferences.Delete(KEY_COLOR);
        Preferences.Delete(KEY_STICKER);
    }

    public void PressedColors()
    {
        isChangingColor = !isChangingColor;
        if (isChangingColor) isChangingSticker = false;
        ShowModel(isChangingColor);
    }

    public void PressedStickers()
    {
        isChangingSticker = !isChangingSticker;
        if (isChangingSticker) isChangingColor = false;
        ShowModel(isChangingSticker);
    }

    public void PressedNext() => Leaf(forwards: true);

    public void PressedPrevious() => Leaf(forwards: false);

    /// <summary>The big helicopter takes the colour and the stickers of the model.</summary>
    public void PressedApply()
    {
        Paint(bigPartsToColor);
        bigHelicopterStickers[stickerIndex].SetSprites();
    }

    /// <summary>Steps to the next colour, or to the one before, round and round.</summary>
    public int SafeColorIndex(bool increment) => colorIndex = Step(colorIndex, helicopterColors.Length, increment);

    public int SafeStickerIndex(bool increment) => stickerIndex = Step(stickerIndex, bigHelicopterStickers.Length, increment);

    /// <summary>For whoever arranges the stickers by hand.</summary>
    public void OpenDoorsEditor() => SetDoors(open: true);

    public void CloseDoorsEditor() => SetDoors(open: false);

    private static int Step(int index, int count, bool increment) => (index + (increment ? 1 : count - 1)) % count;

    // Another version of the game may have had more to choose from.
    private static int Known(string key, int otherwise, int count) =>
        Preferences.GetInt(key, otherwise) is var index && index >= 0 && index < count ? index : 0;

    private void ShowModel(bool isChosenFrom)
    {
        if (isChosenFrom)
        {
            miniHelicopter.IsActiveSelf = true;
            DressModel();
        }
        else if (disableMiniHelicopter)
        {
            miniHelicopter.IsActiveSelf = false;
        }
    }

    private void Leaf(bool forwards)
    {
        if (isChangingColor)
        {
            SafeColorIndex(forwards);
            Paint(smallPartsToColor);
        }
        if (isChangingSticker)
        {
            SafeStickerIndex(forwards);
            StickOnModel();
        }
    }

    private void DressModel()
    {
        Paint(smallPartsToColor);
        StickOnModel();
    }

    private void StickOnModel() => HelicopterStickers.Stick(
        smallHelicopterSticker, smallHelicopterStickers[stickerIndex], smallHelicopterStickerPositions[stickerIndex]);

    private void Paint(SpriteRenderer[] parts)
    {
        helicopterColorTinter.SetExecuteColor(helicopterColors[colorIndex]);
        foreach (SpriteRenderer part in parts)
        {
            helicopterColorTinter.SetTarget(part.Transform);
            helicopterColorTinter.Execute();
            helicopterColorTinter.Halt(finish: true); // one brush for all: the next part would end this one's fade half way
        }
    }

    private void SetDoors(bool open)
    {
        foreach (ActionGameObjectAnimator door in (ReadOnlySpan<ActionGameObjectAnimator>)[doorFront, doorBack])
        {
            door.gameObjects[0].IsActiveSelf = !open;
            door.gameObjects[1].IsActiveSelf = open;
        }
    }
}
