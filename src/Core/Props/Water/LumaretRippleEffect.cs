using Framework.Actions;

namespace Framework.Custom;

/// <summary>Six rings on a water surface. After a tap, one ring after another flashes white, from the middle outwards.</summary>
[Saved]
public class LumaretRippleEffect : Prop
{
    private const float FADE_SECONDS = 0.1f; // from a ring's own colour to white, and again for the way back

    // The parts of each ring, from the innermost ring to the outermost. Each part needs an ActionSpriteTint that takes no time, and whose
    // revertValue is the part's own colour.
    public SpriteRenderer[] middle = [];
    public SpriteRenderer[] middleOuter1 = [];
    public SpriteRenderer[] middleOuter2 = [];
    public SpriteRenderer[] outterOutside1 = [];
    public SpriteRenderer[] outterOutside2 = [];
    public SpriteRenderer[] outterOutside3 = [];

    private ActionSpriteTint[][] _rings = []; // the tints of each ring's parts
    private int _runningRipples; // several, if the water is tapped again before the first has reached the outermost ring

    protected override void Start()
    {
        SpriteRenderer[][] rings = [middle, middleOuter1, middleOuter2, outterOutside1, outterOutside2, outterOutside3];
        _rings = Array.ConvertAll(rings, ring => Array.ConvertAll(ring, part => part.GetRequiredComponent<ActionSpriteTint>()));
        WhenTapped(GetComponent<Clickable>(), () => StartRoutine(IE_Ripple()));
        BeforeSave(EndRipples);
    }

    private IEnumerator IE_Ripple()
    {
        _runningRipples++;
        foreach (ActionSpriteTint[] ring in _rings) yield return IE_Flash(ring);
        _runningRipples--;
    }

    private static IEnumerator IE_Flash(ActionSpriteTint[] ring)
    {
        yield return Progress.Over(FADE_SECONDS, progress => Whiten(ring, progress));
        yield return Progress.Over(FADE_SECONDS, progress => Whiten(ring, 1 - progress));
    }

    /// <param name="whiteness">From 0, which is the ring's own colour, to 1, which is white.</param>
    private static void Whiten(ActionSpriteTint[] ring, float whiteness)
    {
        foreach (ActionSpriteTint part in ring)
        {
            // The action also works on a ring that a lamp or the night colours. Setting the renderer's colour would undo their light.
            part.SetExecuteColor(Color.Lerp(part.tint.revertValue, Color.White, whiteness));
            part.Execute();
        }
    }

    /// <summary>Gives all rings their own colours back before a save.</summary>
    private void EndRipples()
    {
        if (_runningRipples == 0) return;
        _runningRipples = 0;
        StopAllRoutines();
        foreach (ActionSpriteTint[] ring in _rings)
        {
            Whiten(ring, whiteness: 0);
            foreach (ActionSpriteTint part in ring) part.Halt(finish: true); // at once, and not in the next frame
        }
    }
}
