using Content.Toys;
using static Content.Pictures.Farm;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;
using MouseHole = Framework.Custom.MouseHole;

namespace Content.Animals;

/// <summary>A mouse that dances before its hole. Give it cheese or any other food, and it goes in with it for supper.</summary>
public static class MouseHoles
{
    private const string MOUSE = "Mouse";
    private const float STEP = 0.25f; // seconds
    private const float SUPPER = 2.5f; // seconds

    private static readonly Asset<AnimatorController> _mouse = new("Animations/Mouse", () =>
    {
        Sprite[] steps = [MouseDance1, MouseDance2, MouseDance3, MouseDance4];
        var controller = new AnimatorController(); // the hole plays its states by their names
        AnimatorState rest = controller.AddState(new AnimationClip("Default") { Loops = true }
            .Active(MOUSE, (0, true)).Sprite(MOUSE, (0, Mouse)).Y(MOUSE, (0, 0))
            .Scale(MOUSE, (0, new Vector2(1, 1)), (0.5f, new Vector2(1.03f, 0.96f)), (1, new Vector2(1, 1))));
        AnimationClip dance = new AnimationClip("Dance").Active(MOUSE, (0, true)).Frames(MOUSE, STEP, [.. steps, .. steps])
            .Y(MOUSE, [.. Enumerable.Range(0, 2 * steps.Length + 1).Select(i => new Key<float>(i * STEP, i % 2 * 0.05f))]);
        for (int i = 0; i < steps.Length; i++) dance.Call(2 * i * STEP, nameof(MouseHole.PlayJumpSound));
        controller.AddState(dance).LeadsTo(rest).AtEnd();
        controller.AddState(new AnimationClip("GoBack").Call(0, nameof(MouseHole.ExectuteMouseAnimator))
            .Frames(MOUSE, 0.25f, MouseGoingBack1, MouseGoingBack2).Active(MOUSE, (0, true), (0.5f, false)));
        return controller;
    });

    private static readonly Asset<GameObject> _toy = CuddlyToys.Light(Mouse, Sounds.Animal.Mouse).Template("Mouse of the hole");

    public static void AddMouseHole(this Stage room, float x)
    {
        Piece hole = room.Thing("Mouse hole", x, Board.FLOOR_Y).Layers(MouseHoleBack);
        hole.Put(Mouse).Named(MOUSE);
        hole.Put(MouseHoleFront);
        hole.TouchArea(0, -36, 100, 100).Pressed().Sounds(Sounds.Animal.Mouse);
        hole.DispensesWhenPulled(_toy); // there are more in there
        hole.Add<Animator>().Controller = _mouse;

        Holder supper = new Holder(hole.Thing("Supper", 60, 14), Board.Box(-50, -50, 170, 140), SocketTagValues.CONSUME_FOOD)
            .ByTheFoot().Sounding(Sounds.Handle.Snap);
        MouseHole habits = hole.Add<MouseHole>();
        habits.mouseSocket = supper.Socket;
        habits.jumpingAudioClip = Sounds.Tap.Boing;

        DynamicGetComponent cheese = supper.Finder<Draggable>(Where.Children);
        supper.Received.Sounds(Sounds.Animal.Mouse)
            .After(SUPPER, unless: supper.Emptied).Sounds(Sounds.Food.Munch[0]).Puffs(Puff.Hearts, -60, -60)
            .Event.WireCall(() => cheese.Supplied<Draggable>().DestroyMe());
    }
}
