using Content.Toys;
using static Content.Pictures.Farm;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;
using MouseHole = Framework.Custom.MouseHole;

namespace Content.Animals;

/// <summary>
/// Mouse holes in a wall. The mouse dances at a tap. When food is laid in front of the hole, the mouse goes inside, and the food is soon
/// eaten up.
/// </summary>
public static class MouseHoles
{
    private const string MOUSE = "Mouse"; // the part that the animations move
    private const float STEP_SECONDS = 0.25f;
    private const float STEP_HEIGHT = 0.05f; // units
    private const float EATING_SECONDS = 2.5f;

    private static readonly Asset<AnimatorController> _animations = new("Animations/Mouse", NewAnimations);

    /// <summary>The toy mouse that a finger gets when it pulls at the mouse.</summary>
    private static readonly Asset<GameObject> _toy = CuddlyToys.LightAnimal(Mouse, Sounds.Animal.Mouse).Template("Mouse of the hole");

    public static void AddMouseHole(this Stage room, float x)
    {
        Piece hole = room.AddGroup("Mouse hole", x, Board.FLOOR_Y).Layers(MouseHoleBack);
        hole.Put(Mouse).Named(MOUSE);
        hole.Put(MouseHoleFront);
        hole.TouchArea(0, -36, width: 100, height: 100).Pressed().Sounds(Sounds.Animal.Mouse); // MouseHole adds the dance
        hole.DispensesWhenPulled(_toy); // the mouse itself stays, since more of them live in there
        hole.Add<Animator>().Controller = _animations;

        Holder supper = hole.AddPlaceForFood();
        MouseHole mouse = hole.Add<MouseHole>();
        mouse.mouseSocket = supper.Socket;
        mouse.jumpingAudioClip = Sounds.Tap.Boing;
        supper.GetsEatenUp();
    }

    /// <summary>Adds the spot in front of the hole where food can be laid.</summary>
    private static Holder AddPlaceForFood(this Piece hole)
    {
        Piece plate = hole.AddGroup("Supper", 60, 14);
        return new Holder(plate, Board.Box(-50, -50, width: 170, height: 140), SocketTagValues.CONSUME_FOOD)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.Snap);
    }

    /// <summary>Lets food vanish after a while, with the sounds of somebody who eats. The mouse isn't seen meanwhile.</summary>
    private static void GetsEatenUp(this Holder supper)
    {
        // Finds the food when its time is over. It can be any food that lies there then.
        DynamicGetComponent food = supper.AddFinder<Draggable>(Where.Children);
        Moment eaten = supper.Received.Sounds(Sounds.Animal.Mouse).After(EATING_SECONDS, unless: supper.ThingLeft);
        eaten.Sounds(Sounds.Food.Munch[0]).Puffs(Puff.Hearts, -60, -60);
        eaten.Event.WireCall(() => food.Supplied<Draggable>().DestroyMe());
    }

    /// <summary>
    /// Makes the animations of the mouse. <see cref="MouseHole"/> plays them: the dance at a tap, and the way inside when there is food.
    /// </summary>
    private static AnimatorController NewAnimations()
    {
        var animations = new AnimatorController();
        AnimatorState waiting = animations.AddState(NewWaiting());
        animations.AddState(NewDance()).LeadsTo(waiting).AtEnd();
        animations.AddState(NewWayInside());
        return animations;
    }

    /// <summary>The mouse stands in front of its hole and breathes.</summary>
    private static AnimationClip NewWaiting() => new AnimationClip(MouseHole.WAITING_STATE) { Loops = true }
        .Active(MOUSE, (0, true)).Sprite(MOUSE, (0, Mouse)).Y(MOUSE, (0, 0))
        .Scale(MOUSE, (0, new Vector2(1, 1)), (0.5f, new Vector2(1.03f, 0.96f)), (1, new Vector2(1, 1)));

    /// <summary>
    /// The mouse goes twice through four steps. It is on the floor at the first and the third, where it jumps off with a sound, and in the
    /// air at the second and the fourth. In the end, it stands on the floor again.
    /// </summary>
    private static AnimationClip NewDance()
    {
        Sprite[] round = [MouseDance1, MouseDance2, MouseDance3, MouseDance4];
        Sprite[] steps = [.. round, .. round];
        var heights = new Key<float>[steps.Length + 1];
        for (int step = 0; step <= steps.Length; step++) // the last height is that at the end of the last step
        {
            bool isInTheAir = step % 2 == 1;
            heights[step] = new Key<float>(step * STEP_SECONDS, isInTheAir ? STEP_HEIGHT : 0);
        }

        AnimationClip dance = new AnimationClip(MouseHole.DANCING_STATE)
            .Active(MOUSE, (0, true)).Frames(MOUSE, STEP_SECONDS, steps).Y(MOUSE, heights);
        for (int step = 0; step < steps.Length; step += 2) dance.Call(step * STEP_SECONDS, nameof(MouseHole.PlayJumpSound));
        return dance;
    }

    /// <summary>The mouse turns round, and is gone.</summary>
    private static AnimationClip NewWayInside() => new AnimationClip(MouseHole.GOING_INSIDE_STATE)
        .Call(time: 0, nameof(MouseHole.ExectuteMouseAnimator)) // despite its name, this draws the food in front of what stands further back
        .Frames(MOUSE, STEP_SECONDS, MouseGoingBack1, MouseGoingBack2).Active(MOUSE, (0, true), (2 * STEP_SECONDS, false));
}
