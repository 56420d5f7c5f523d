using static Content.Pictures.LivingRoom;

namespace Content.Games;

/// <summary>A die. A tap throws it, and so does a fall: it then shows any of its faces.</summary>
public static class ToyDice
{
    public static readonly ToyKind Die = new(Die5, Stuff.Plastic, AS_DRAWN, Sounds.Tap.Rattle) { Name = "Die", SetUp = FallsOnAnyFace };

    private const float AS_DRAWN = 0; // the height that keeps a toy in the size of its picture
    private const int FIRST_FACE = 4; // the index of the five, which the die shows before it is thrown

    private static void FallsOnAnyFace(Toy die)
    {
        ActionSpriteAnimator faces = die.FirstPicture.AddStepAnimation(Die1, Die2, Die3, Die4, Die5, Die6);
        faces.currentIndex = FIRST_FACE;
        die.Root.BeforeComingBack()?.Event.WireCall(() => faces.Display(FIRST_FACE, 0));

        // What happens at a moment is saved as a call with its values. So the number has to be drawn by a component, when the call is made.
        ActionMath chance = die.Root.Add<ActionMath>();
        DynamicGetObject drawnFace = die.Root.Add<DynamicGetObject>();
        drawnFace.objectProvider = Wiring.Get(() => chance.GetRandom(0, faces.AnimationStatesCount));
        die.Tapped.Hops().Spins().Event.WireCall(() => faces.Display(drawnFace.Supplied<int>(), 0));
        die.Landed.Event.WireCall(() => faces.Display(drawnFace.Supplied<int>(), 0));
    }
}
