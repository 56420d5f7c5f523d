using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests that people can be called away from a machine, whatever it has done to them. Props call people, for example, to a dance.
/// </summary>
public class CallingTests() : PropTest(FurnishRoom)
{
    /// <summary>What machines do to a person who sits in them, and to the seat.</summary>
    private static readonly Dictionary<string, Action<Draggable, Socket>> _holds = new()
    {
        ["shut away"] = (_, seat) => seat.GameObject.IsActiveSelf = false,
        ["locked in"] = (_, seat) => seat.IsEnabled = false,
        ["out of the physics"] = (_, seat) => seat.DisableAllElements(),
        ["locked with all they hold"] = (who, _) => who.GetComponentsBelow<Draggable>().ForEach(thing => thing.IsEnabled = false),
        ["out of touch"] = (who, _) => who.draggableCollider.IsEnabled = false,
        ["tiny"] = (who, _) => who.Transform.LocalScale = new Vector3(0.2f),
        ["carried off"] = (who, _) => who.Transform.TweenPosition(new Vector3(12, 5, 0), seconds: 20),
    };

    /// <summary>Each hold twice: the call comes from the same place, or from another one.</summary>
    public static TheoryData<string, bool> Cases
    {
        get
        {
            TheoryData<string, bool> cases = [];
            foreach (string hold in _holds.Keys)
            {
                cases.Add(hold, false);
                cases.Add(hold, true);
            }
            return cases;
        }
    }

    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Machine", 900, 640, shadowRadius: 200).AddSeat(0, -60);
        room.AddPerson(Cast.Ollie, 300, 730).Holds(Icons.Drum, Stuff.Wood, height: 60);
    }

    /// <param name="isElsewhere">Whether Ollie is called from another place.</param>
    [Theory, MemberData(nameof(Cases))]
    public void Whoever_is_called_from_a_machine_is_as_they_were_before_it(string hold, bool isElsewhere)
    {
        const float CALLED_TO_X = 700; // pixels from the left end of the place

        Socket seat = Part<Socket>("Machine/Seat");
        Carry(Toy("Ollie"), seat);
        Assert.Equal(CharacterState.Sitting, Person("Ollie").state);
        _holds[hold](Toy("Ollie"), seat);
        if (isElsewhere) Enter(Cellar.Definition);

        CallPerson(Cast.Ollie, Here.Place.Point(CALLED_TO_X, 500));

        Draggable ollie = Toy("Ollie");
        Assert.Equal(CharacterState.Standing, Person("Ollie").state);
        Assert.Equal(Vector3.One, ollie.Transform.LocalScale);
        Assert.Equal(0, TiltOf(ollie));
        Assert.Equal(Board.Units(CALLED_TO_X), ollie.Transform.X - Here.Place.LeftEnd, 0.1f);
        Assert.True(seat == null || seat.Count == 0); // the seat is gone if its place was left

        // A finger can take hold of the drum and of Ollie, or these would fail.
        Carry(Toy("Ollie/drum"), 700, 740);
        Carry(ollie, 300, 700);
    }
}
