using Content;
using Framework.Extensions;

namespace Play;

public class CastTests : PlaceTest
{
    [Fact]
    public void No_two_are_alike()
    {
        Assert.Distinct(Cast.All.Select(who => who.Name));
        Assert.Distinct(Cast.All.Select(who => (who.Kind.Age, who.Skin, who.Hair, who.HairColor)));
    }

    [Fact]
    public void Nobody_lives_in_two_places()
    {
        List<string> met = [];
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            met.AddRange(Present());
        }
        Assert.Distinct(met);
        Assert.Empty(met.Intersect(Cast.Spare.Select(who => who.Name)));
    }

    [Fact]
    public void A_holder_fetches_somebody_from_behind_the_main_menu_once()
    {
        CastMember guest = Cast.Spare[0];
        Enter(LivingRoom.Definition);
        foreach (float x in new[] { 2300, 2700 })
        {
            var spot = new GameObject("Spot", Part<Transform>("LivingRoom"));
            spot.Transform.PositionXY = Board.Point(x, 600);
            spot.AddComponent<CharacterHolder>().characterTag = guest.Tag;
            LeaveAndComeBack();
        }
        Restart();

        Assert.Single(Present(), guest.Name);
        AssertNear(Board.Point(2300, 600), Toy(guest.Name).Transform.PositionXY);
        Assert.Empty(All<CharacterHolder>());
    }

    private static IEnumerable<string> Present() => All<CharacterController>(includeInactive: true).Select(person => person.Name);
}
