using Framework.Actions;

namespace Framework.Custom;

/// <summary>A button that lets the next colour run over a unicorn, from its tail to its horn.</summary>
public class CorvelleThreeElementsColorChange : Prop
{
    private const float FIRST_AFTER = 0.1f; // seconds
    private const int FRAMES_EACH = 2;

    public ColoringElement[] ColoringElements = []; // the colour runs over them one after the other
    public Clickable Button = null!;
    public int MaxelementsCount; // of the colours: each element has at least so many
    public int MaxColorAmmount; // not read

    private ActionSpriteTint actionTint = null!;
    private int Counter; // the index of the colour that runs over them now
    // The next sprite that it gets to.
    private int CurentColoringElement;
    private int ElementsCounter;

    protected override void Start()
    {
        actionTint = GetComponent<ActionSpriteTint>() ?? GameObject.AddComponent<ActionSpriteTint>();
        Counter = FindColour();
        WhenTapped(Button, Button_onPointerTap);
        BeforeSave(FinishSweep);
    }

    /// <summary>Colours one sprite more.</summary>
    public void InvokeTestColorChange()
    {
        ColoringElement element = ColoringElements[CurentColoringElement];
        if (ElementsCounter < element.Elements.Length && Counter < element.ColorArray.Length)
        {
            Tint(element.Elements[ElementsCounter++], element.ColorArray[Counter]);
            return;
        }
        CancelCalls(nameof(InvokeTestColorChange));
        ElementsCounter = 0;
        CurentColoringElement = (CurentColoringElement + 1) % ColoringElements.Length;
        if (CurentColoringElement > 0) Sweep();
    }

    // In the middle of a sweep, only what it has yet to reach gets the new colour.
    private void Button_onPointerTap()
    {
        Counter = (Counter + 1) % MaxelementsCount;
        if (!IsCallPending(nameof(InvokeTestColorChange))) Sweep();
    }

    private void Sweep() => CallRepeatedly(nameof(InvokeTestColorChange), FIRST_AFTER, FRAMES_EACH * Time.Delta);

    private void Tint(Transform sprite, Color color)
    {
        actionTint.Halt(finish: true); // or the one before would keep the colour that it has got to
        actionTint.target = sprite;
        actionTint.SetExecuteColor(color);
        actionTint.Execute();
    }

    private void FinishSweep()
    {
        while (IsCallPending(nameof(InvokeTestColorChange))) InvokeTestColorChange();
        actionTint.Halt(finish: true);
    }

    // What was coloured last tells where the child has got to.
    private int FindColour()
    {
        if (ColoringElements is not [.., { Elements: [.., var last] } element]) return 0;
        Color color = last.GetComponent<SpriteRenderer>()!.GetUnlitColor();
        return Math.Max(0, Array.FindIndex(element.ColorArray, other => Maths.Approximately(other, color)));
    }
}
