using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A button that gives a unicorn its next colour. The colour runs over the unicorn sprite by sprite, from its tail to its horn.
/// </summary>
public class CorvelleThreeElementsColorChange : Prop
{
    private const float SECONDS_BEFORE_GROUP = 0.1f;
    private const int FRAMES_PER_SPRITE = 2;

    public ColoringElement[] ColoringElements = []; // groups of sprites, in the order in which they are coloured
    public Clickable Button = null!;
    public int MaxelementsCount; // how many colours there are; each group needs at least as many
    public int MaxColorAmmount; // nothing reads this

    private ActionSpriteTint _tint = null!;
    private int _colorIndex; // the colour that the unicorn has, or is just getting

    // The sprite that is coloured next.
    private int _groupIndex;
    private int _spriteIndex; // in the group

    protected override void Start()
    {
        _tint = GetComponent<ActionSpriteTint>() ?? GameObject.AddComponent<ActionSpriteTint>();
        _colorIndex = FindPresentColor();
        WhenTapped(Button, TakeNextColor);
        BeforeSave(FinishColoring);
    }

    /// <summary>Colours the next sprite of the present group. If none is left, ends this group and begins the next.</summary>
    public void ColorNextSprite()
    {
        ColoringElement group = ColoringElements[_groupIndex];
        bool lacksColor = _colorIndex >= group.ColorArray.Length;
        if (lacksColor || _spriteIndex >= group.Elements.Length)
        {
            EndGroup();
            return;
        }
        Tint(group.Elements[_spriteIndex], group.ColorArray[_colorIndex]);
        _spriteIndex++;
    }

    /// <summary>Goes on with the next group. After the last one, the whole unicorn has its colour, and nothing more is called.</summary>
    private void EndGroup()
    {
        CancelCalls(nameof(ColorNextSprite));
        _spriteIndex = 0;
        _groupIndex = (_groupIndex + 1) % ColoringElements.Length;
        bool wasLastGroup = _groupIndex == 0;
        if (!wasLastGroup) BeginGroup();
    }

    // If a colour is still running over the unicorn, only the sprites that it has not reached yet get the new one.
    private void TakeNextColor()
    {
        _colorIndex = (_colorIndex + 1) % MaxelementsCount;
        if (!IsCallPending(nameof(ColorNextSprite))) BeginGroup();
    }

    private void BeginGroup() => CallRepeatedly(nameof(ColorNextSprite), SECONDS_BEFORE_GROUP, FRAMES_PER_SPRITE * Time.Delta);

    private void Tint(Transform sprite, Color color)
    {
        _tint.Halt(finish: true); // otherwise the last sprite would stop half way to its new colour
        _tint.target = sprite;
        _tint.SetExecuteColor(color);
        _tint.Execute();
    }

    /// <summary>Colours all sprites that are left, at once.</summary>
    private void FinishColoring()
    {
        while (IsCallPending(nameof(ColorNextSprite))) ColorNextSprite();
        _tint.Halt(finish: true);
    }

    /// <summary>Finds out which colour the unicorn had when the room was saved, from the sprite that is coloured last.</summary>
    private int FindPresentColor()
    {
        if (ColoringElements is not [.., { Elements: [.., var lastSprite] } lastGroup]) return 0;
        Color color = lastSprite.GetComponent<SpriteRenderer>()!.GetUnlitColor();
        int index = Array.FindIndex(lastGroup.ColorArray, other => Maths.Approximately(other, color));
        return Math.Max(0, index);
    }
}
