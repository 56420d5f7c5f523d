using static Content.Pictures.LivingRoom;

namespace Content.Games;

/// <summary>A die. A tap throws it, and so does a fall: it then shows any of its faces.</summary>
public static class ToyDice
{
    public static readonly ToyKind Die = new(Die5, Stuff.Plastic, AS_DRAWN, Sounds.Tap.Rattle) { Name = "Die", SetUp = FallsOnAnyFace };

    private const float AS_DRAWN = 0; // the height that keeps a toy in the size of its picture
    private const int FIRST_FACE = 4; // the index of the five, which the die shows before it is thrown
    private const int SAME_DIRECTION = 0; // leaves the direction of an animation as it is

    private static void FallsOnAnyFace(Toy die)
    {
        ActionSpriteAnimator faces = die.FirstPicture.AddStepAnimation(Die1, Die2, Die3, Die4, Die5, Die6);
        faces.currentIndex = FIRST_FACE;
        die.Root.BeforeComingBack()?.Event.WireCall(() => faces.Display(FIRST_FACE, SAME_DIRECTION));

        // What happens at a moment is saved as a call with its values. So the number has to be drawn when the call is made: "chance" draws
        // it, and "drawnFace" passes it on to the call.
        ActionMath chance = die.Root.Add<ActionMath>();
        DynamicGetObject drawnFace = die.Root.Add<DynamicGetObject>();
        drawnFace.objectProvider = Wiring.Get(() => chance.GetRandom(0, faces.AnimationStatesCount));
        foreach (Moment thrown in new Moment[] { die.Tapped.Hops().Spins(), die.Landed })
            thrown.Event.WireCall(() => faces.Display(drawnFace.Supplied<int>(), SAME_DIRECTION));
    }
}
