using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Six rings on the water: at a tap one after the other lights up, from the middle outwards. Each one's tint reverts to the
/// colour that it has at rest.
/// </summary>
[Saved]
public class LumaretRippleEffect : Prop
{
    private const float FLASHES_IN = 0.1f; // seconds, and as long back again

    public SpriteRenderer[] middle = [];
    public SpriteRenderer[] middleOuter1 = [];
    public SpriteRenderer[] middleOuter2 = [];
    public SpriteRenderer[] outterOutside1 = [];
    public SpriteRenderer[] outterOutside2 = [];
    public SpriteRenderer[] outterOutside3 = [];

    private ActionSpriteTint[][] rippleEffect = [];
    private int _ripples; // on their way

    protected override void Start()
    {
        SpriteRenderer[][] rings = [middle, middleOuter1, middleOuter2, outterOutside1, outterOutside2, outterOutside3];
        rippleEffect = Array.ConvertAll(rings, ring => Array.ConvertAll(ring, part => part.GetRequiredComponent<ActionSpriteTint>()));
        WhenTapped(GetComponent<Clickable>(), () => StartRoutine(IE_Ripple()));
        BeforeSave(CalmDown);
    }

    private static void Lighten(ActionSpriteTint[] ring, float share)
    {
        foreach (ActionSpriteTint part in ring)
        {
            part.SetExecuteColor(Color.Lerp(part.tint.revertValue, Color.White, share));
            part.Execute();
        }
    }

    private static IEnumerator IE_Flash(ActionSpriteTint[] ring)
    {
        yield return Progress.Over(FLASHES_IN, share => Lighten(ring, share));
        yield return Progress.Over(FLASHES_IN, share => Lighten(ring, 1 - share));
    }

    private IEnumerator IE_Ripple()
    {
        _ripples++;
        foreach (ActionSpriteTint[] ring in rippleEffect) yield return IE_Flash(ring);
        _ripples--;
    }

    private void CalmDown()
    {
        if (_ripples == 0) return;
        _ripples = 0;
        StopAllRoutines();
        foreach (ActionSpriteTint[] ring in rippleEffect)
        {
            Lighten(ring, 0);
            foreach (ActionSpriteTint part in ring) part.Halt(finish: true);
        }
    }
}
