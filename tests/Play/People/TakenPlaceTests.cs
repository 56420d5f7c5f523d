using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Whoever is brought to where somebody is comes to stand beside them, and what grows back there waits.</summary>
public class TakenPlaceTests : PeopleTest
{
    [Theory, InlineData(3), InlineData(9)]
    public void Among_many_nobody_jumps_out_of_view(int standing)
    {
        SendEverybodyAway();
        Socket chair = Part<Socket>("Armchair/Seat");
        float x = Board.Pixels(chair.Transform.X - Here.Place.LeftEnd);
        Carry(Bring(Cast.Mabel, x), chair);
        CastMember[] cast =
            [Cast.Kofi, Cast.Hattie, Cast.Poppy, Cast.Idris, Cast.Noor, Cast.Tilly, Cast.Hugo, Cast.Jin, Cast.Nia];
        for (int i = 0; i < standing; i++) Bring(cast[i], x + (i % 2 == 0 ? 240 : -240) * (i / 2 + 1));

        CharacterController guest = Bring(Cast.Tess, x + 110);
        Carry(guest, chair);
        Assert.InRange(MathF.Abs(guest.Transform.X - chair.Transform.X), 1, 2);
    }

    [Fact]
    public void Nobody_who_is_brought_to_the_lifeguards_chair_ends_in_the_wall()
    {
        Enter(Pool.Definition);
        Socket chair = Part<Socket>("Lifeguard's chair/Seat");
        List<CharacterController> guests = [];
        foreach (CastMember who in (CastMember[])[Cast.Tess, Cast.Kofi, Cast.Hattie, Cast.Jin])
        {
            guests.Add(Bring(who, 1800));
            Carry(guests[^1], chair);
        }
        AssertNone(guests.Where(guest => Reach.SpotOn(guest.GetRequiredComponent<Draggable>()) is null).Select(Reach.NameOf));
    }

    [Fact]
    public void Whoever_is_brought_to_the_cranes_taken_hook_falls_where_they_are_and_not_under_the_pier()
    {
        Enter(Harbour.Definition);
        Socket hook = Part<Socket>("Crane/Hook/Standing place");
        Assert.True(hook.IsFull);
        Carry(Toy("Crane driver"), hook);
        Assert.Equal(hook.Transform.X, Toy("Crane driver").Transform.X, 0.5f);
    }

    [Theory]
    [InlineData("Kofi", "Hattie", -0.5f, -0.4f)]
    [InlineData("Tess", "Mabel", -0.5f, 0)]
    [InlineData("Kofi", "Hattie", 0.5f, 0.4f)]
    public void Two_people_in_a_lift_never_hide_each_other(string one, string other, float at, float beside)
    {
        Enter(Salon.Definition);
        SendEverybodyAway();
        CharacterController first = Bring(Cast.All.First(who => who.Name == one), 500);
        CharacterController second = Bring(Cast.All.First(who => who.Name == other), 700);
        Transform lift = Part<Transform>("Lift/Places");
        Carry(first.GetRequiredComponent<Draggable>(), lift.PositionXY + new Vector2(at, 1.2f));
        Carry(second.GetRequiredComponent<Draggable>(), first.Transform.PositionXY + new Vector2(beside, 0.1f));
        Assert.True(first.IsChildOf(lift) && second.IsChildOf(lift));
        Assert.True(MathF.Abs(first.Transform.X - second.Transform.X) > 1);
    }

    [Fact]
    public void What_grows_back_pushes_nobody_out_even_where_a_finger_may()
    {
        Enter(Garden.Definition);
        Draggable teddy = Toy("Tent/Under the canvas/Seat/teddy-bear");
        Socket seat = teddy.GetComponentAbove<Socket>()!;
        teddy.respawnInterval = 0.1f;
        teddy.DestroyMe();
        foreach (CastMember child in (CastMember[])[Cast.Kofi, Cast.Hattie]) // she takes his place
        {
            CharacterController guest = Bring(child, 2000);
            seat.HoldMe(guest.GameObject);
            Pass(1);
            Assert.Equal((1, true, false), (seat.Count, guest.IsChildOf(seat), teddy.GameObject.IsActiveSelf));
        }
        seat.TryToRemoveAll(drop: true);
        Pass(1);
        Assert.True(teddy.IsChildOf(seat));
    }
}
