using Content;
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
        CharacterController guest = Bring(Cast.Mila with { Name = "Guest", Hair = style, Wears = [Clothes.Cap] });
        Assert.Equal(areSeen, Showing(guest).Contains($"hair/{style}-ties".ToLowerInvariant()));
    }

    private static IInput? TakenAt(Vector2 point) => ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(point);

    /// <summary>Points on somebody's hair, as high as their face, but beside their touch area.</summary>
    private static List<Vector2> StrandsOf(string name)
    {
        Draggable who = Toy(name);
        float height = who.GetRequiredComponent<CharacterBase>().socketData.face!.Transform.PositionXY.Y;
        SpriteRenderer hair = Part<SpriteRenderer>($"{name}/Hair/Front");
        List<Vector2> strands =
        [
            .. from share in Enumerable.Range(1, 19)
               select new Vector2(float.Lerp(hair.Bounds.Min.X, hair.Bounds.Max.X, share / 20f), height) into point
               where hair.IsSolidAt(point) && !who.draggableCollider.Contains(point)
               select point,
        ];
        Assert.NotEmpty(strands);
        return strands;
    }
}
