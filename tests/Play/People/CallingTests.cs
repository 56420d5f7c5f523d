using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Somebody is called to another spot while a machine has them, which is not asked.</summary>
public class CallingTests() : PropTest(FurnishRoom)
{
    private static readonly Dictionary<string, Action<Draggable, Socket>> _holds = new()
    {
        ["shut away"] = (_, seat) => seat.GameObject.IsActiveSelf = false,
        ["locked in"] = (_, seat) => seat.IsEnabled = false,
        ["out of the physics"] = (_, seat) => seat.DisableAllElements(),
        ["locked with all they hold"] = (who, _) => who.GetComponentsBelow<Draggable>().ForEach(thing => thing.IsEnabled = false),
        ["out of touch"] = (who, _) => who.draggableCollider.IsEnabled = false,
        ["tiny"] = (who, _) => who.Transform.LocalScale = new Vector3(0.2f),
        ["carried off"] = (who, _) => who.Transform.TweenPosition(new Vector3(12, 5, 0), 20),
    };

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

    [Theory, MemberData(nameof(Cases))]
    public void Whoever_is_called_from_a_machine_is_as_they_were_before_it(string hold, bool isElsewhere)
    {
        Socket seat = Part<Socket>("Machine/Seat");
        Carry(Toy("Ollie"), seat);
        Assert.Equal(CharacterState.Sitting, Person("Ollie").state);
        _holds[hold](Toy("Ollie"), seat);
        if (isElsewhere) Enter(Cellar.Definition);

        CallPerson(Cast.Ollie, Here.Place.Point(700, 500));

        Draggable ollie = Toy("Ollie");
        Assert.Equal((CharacterState.Standing, Vector3.One, 0), (Person("Ollie").state, ollie.Transform.LocalScale, TiltOf(ollie)));
        Assert.Equal(7, ollie.Transform.X - Here.Place.LeftEnd, 0.1f);
        Assert.True(seat == null || seat.Count == 0);
        Carry(Toy("Ollie/drum"), 700, 740);
        Carry(ollie, 300, 700);
    }
}
