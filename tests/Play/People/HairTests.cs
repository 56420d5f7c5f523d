using Content;
using Content.Beauty;
using Framework.Extensions;

namespace Play;

public class HairTests : PeopleTest
{
    [Fact]
    public void People_are_taken_by_their_hair_too_but_not_through_what_they_hide_behind()
    {
        Assert.All(StrandsOf("Zuri"), strand => Assert.Same(Toy("Zuri"), TakenAt(strand)));

        Enter(SkullIsland.Definition);
        Assert.All(StrandsOf("Hide-and-seeker"), strand => Assert.NotSame(Toy("Hide-and-seeker"), TakenAt(strand)));
    }

    [Theory, InlineData(HairStyle.Plaits, true), InlineData(HairStyle.Pigtails, false)]
    public void Only_ties_that_hang_below_a_hat_are_seen_with_it(HairStyle style, bool areSeen)
    {
        CharacterController guest = AddPerson(Cast.Mila with { Name = "Guest", Hair = style, Wears = [Clothes.Cap] });
        Assert.Equal(areSeen, PicturesShownBy(guest).Contains($"hair/{style}-ties".ToLowerInvariant()));
    }

    [Fact]
    public void A_razor_takes_off_the_beard_and_then_cuts_the_hair()
    {
        CharacterController guest = AddPerson(Cast.Dad with { Name = "Guest", Beard = BeardStyle.Beard });
        List<string> before = PicturesShownBy(guest);
        Draggable razor = AddToy(() => Content.Toy.FromPicture(Icons.Razor, Stuff.LightMetal, 50).Shaves(Sounds.House.Vacuum));

        Carry(razor, EyesOf(guest));
        Assert.Equal(["faces/beard", "faces/beard-shine"], before.Except(PicturesShownBy(guest)).Order());

        Carry(razor, EyesOf(guest));
        Assert.Contains(before.Except(PicturesShownBy(guest)), picture => picture.StartsWith("hair/"));
    }

    private static IInput? TakenAt(Vector2 point) => ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(point);

    /// <summary>Points on somebody's hair, but beside their touch area.</summary>
    private static List<Vector2> StrandsOf(string name)
    {
        Collider2D area = Toy(name).draggableCollider;
        SpriteRenderer hair = Part<SpriteRenderer>($"{name}/Hair/Front");
        List<Vector2> strands =
        [
            .. from x in Enumerable.Range(1, 19) from y in Enumerable.Range(1, 19)
               select hair.Bounds.Min.XY() + hair.Bounds.Size.XY() * new Vector2(x, y) / 20 into point
               where hair.IsSolidAt(point) && !area.Contains(point)
               select point,
        ];
        Assert.NotEmpty(strands);
        return strands;
    }
}
