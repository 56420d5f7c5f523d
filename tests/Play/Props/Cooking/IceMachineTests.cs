using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of two machines that put ice into a cone. One makes soft ice, and the other, a penguin, drops a scoop. Each has a window that
/// shows the chosen flavour.
/// </summary>
public class IceMachineTests() : PropTest(FurnishRoom)
{
    private const float RUN_SECONDS = 1.6f; // in which a machine fills a cone
    private const int FLAVOUR_COUNT = 6;

    private static readonly Color _chocolate = Color.Hex(0xb07a5c);
    private static readonly Color _mint = Color.Hex(0xa9e8cb);

    private static void FurnishRoom(Stage room)
    {
        room.AddSoftIceMachine(300, 620);
        room.AddPenguinMachine(700, 620);
        room.AddConeStand(1000, 700);
        room.AddPerson(Cast.Mila, 1180, 720);
        room.AddToy(Foods.Cherries, 450, 740);
    }

    /// <summary>The cone that stands in a machine, or in a part of the stand for cones.</summary>
    private static Draggable ConeIn(string holder)
    {
        FoodItem cone = All<FoodItem>().Find(food => food.Name.StartsWith("Ice cone") && food.Transform.Path.Contains($"/{holder}/"))!;
        return cone.GetComponent<Draggable>()!;
    }

    private static bool IsScoop(Draggable toy) => toy.Name.StartsWith("scoop");

    [Fact]
    public void Soft_ice_has_the_colour_of_the_flavour_in_the_window_which_stays_as_it_was_chosen()
    {
        // The machine begins with mint. After that come blueberry and chocolate.
        Tap("Soft ice machine/flavour-right");
        Tap("Soft ice machine/flavour-right");
        Restart();
        Tap("Soft ice machine/ice-make-button");
        WaitSeconds(RUN_SECONDS);
        Draggable cone = ConeIn("Soft ice machine");
        Assert.True(IsShown("Ice cone/cone-ice"));
        AssertColor(_chocolate, Part<SpriteRenderer>("Soft ice machine/Ice cone/cone-ice").Color);
        Carry(cone, 500, 720);
        Assert.NotNull(Reach.FindTouchableSpot(cone));
    }

    [Theory, InlineData("Soft ice machine"), InlineData("Penguin")]
    public void Cherries_go_on_the_ice_of_either_machine(string machine)
    {
        Tap($"{machine}/ice-make-button");
        WaitSeconds(RUN_SECONDS);
        Draggable cone = ConeIn(machine);
        Draggable cherries = Toy("cherries");
        Carry(cherries, cone.Transform.PositionXY + new Vector2(0, 0.7f));
        Assert.True(cherries.IsChildOf(cone));
    }

    [Fact]
    public void A_scoop_stays_in_its_cone_and_is_eaten_first()
    {
        // Once through all flavours, back to blueberry, and then on to mint.
        for (int taps = 0; taps < FLAVOUR_COUNT + 1; taps++) Tap("Penguin/flavour-left");
        Tap("Penguin/ice-make-button");
        Assert.Null(Reach.FindTouchableSpot(ConeIn("Penguin"))); // while the machine runs, nobody can take the cone
        WaitSeconds(RUN_SECONDS);
        Draggable cone = ConeIn("Penguin");
        Draggable scoop = Part<Draggable>("Ice cone/scoop(Clone)");
        AssertColor(_mint, scoop.GetComponentBelow<SpriteRenderer>()!.Color);

        Vector2 mouth = Person("Mila").GetComponentBelow<CharacterFace>()!.Transform.PositionXY;
        Finger finger = Hold(cone, mouth);
        WaitUntil(() => scoop == null);
        Assert.NotNull(cone.OrNone());
        finger.Up();

        // At the next meal, Mila eats the empty cone.
        Hold(cone, mouth);
        WaitUntil(() => cone == null);
    }

    [Theory, InlineData("Soft ice machine"), InlineData("Penguin")]
    public void Left_while_it_runs_the_cone_is_full_once_and_can_be_taken(string machine)
    {
        Tap($"{machine}/ice-make-button");
        Restart();
        WaitSeconds(RUN_SECONDS);
        bool isScoop = machine == "Penguin"; // soft ice is only a picture
        Assert.Equal(isScoop ? 1 : 0, All<Draggable>().Count(IsScoop));
        Assert.Equal(!isScoop, IsShown($"{machine}/Ice cone/cone-ice"));
        Assert.NotNull(Reach.FindTouchableSpot(ConeIn(machine)));
    }

    [Fact]
    public void Another_scoop_takes_the_place_of_the_first_and_a_cone_that_is_pushed_out_meanwhile_can_be_taken()
    {
        Draggable firstCone = ConeIn("Penguin");
        Vector2 placeOfCone = Part<CorvelleThreeIceCreamMachinev2>("Penguin").coneSocket.Transform.PositionXY;

        // While the machine runs, one finger pushes a second cone in, which it has held above the machine before.
        Finger finger = Hold(ConeIn("Cone stand/Refill"), placeOfCone + new Vector2(0, 1.5f));
        Tap("Penguin/ice-make-button");
        finger.MoveTo(placeOfCone).Rest(frames: 3).Up();
        WaitSeconds(RUN_SECONDS);
        Assert.NotNull(Reach.FindTouchableSpot(firstCone));

        // Another scoop replaces the one that is there.
        Tap("Penguin/ice-make-button");
        WaitSeconds(RUN_SECONDS);
        Assert.Single(All<Draggable>(), IsScoop);
        Carry(firstCone, 500, 720); // fails if no finger can take the cone
    }

    private static void AssertColor(Color expected, Color actual) =>
        Assert.True(
            MathF.Abs(expected.R - actual.R) + MathF.Abs(expected.G - actual.G) + MathF.Abs(expected.B - actual.B) < 0.05f,
            $"It is {actual}, not {expected}.");
}
