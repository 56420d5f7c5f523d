using Content.Beauty;
using Content.Cooking;
using static Content.Pictures.Mountain;

namespace Content.Toys;

/// <summary>A snowman who wears any hat, any glasses and any scarf, holds things, and sneezes. His nose can be pulled off.</summary>
public static class Snowmen
{
    // Times as drawn; of a person's.
    private const float SIZE = 1.7f;
    private const float HEAD_OF_A_PERSON = 0.42f;

    private const float NEXT_NOSE_AFTER = 20; // seconds

    private static readonly Asset<GameObject> _snowball = Toy.Template("Picked snowball", NewSnowball);
    private static readonly Asset<GameObject> _carrot = Foods.Carrot.Template("Snowman's nose");

    public static readonly Puff Snow =
        new("Snow", new(Snowball) { Count = 12, Size = 0.1f, Speed = 2.6f, Gravity = 0.8f, Seconds = 0.7f, Fan = 70 });

    public static Toy NewSnowball()
    {
        Toy ball = Toy.Loose(Snowball, Stuff.Plush, height: 36).Named("Snowball").Says(Sounds.Mountain.Splat);
        ball.Splashes(Sounds.Mountain.Splat, Snow).Rolls();
        ball.Landed.Sounds(Sounds.Mountain.Splat).Puffs(Snow);
        return ball;
    }

    /// <summary>A heap of them, of which there is always one more.</summary>
    public static void AddSnowballs(this Stage room, float x, float y)
    {
        Piece heap = room.Stand("Snowballs", x, y, shadow: 50);
        foreach ((float ballX, float ballY) in (ReadOnlySpan<(float, float)>)[(-30, 0), (0, 0), (30, 0), (-15, -24), (15, -24), (0, -46)])
            heap.Put(Snowball, ballX, ballY).Scaled(1.4f);
        heap.Dispenses(_snowball).Wobbles();
    }

    public static void AddSnowman(this Stage room, float x, float y)
    {
        Piece snowman = room.Stand("Snowman", x, y, shadow: 90);
        Piece body = snowman.Thing("Body").Scaled(SIZE);
        body.Put(SnowmanBallLarge);
        body.Put(SnowmanBallMedium, 0, -84);
        body.Put(SnowmanArm, 32, -122);
        body.Put(SnowmanArm, -32, -122).Mirrored();
        body.Put(SnowmanBallSmall, 0, -142);
        foreach ((float coalX, float coalY) in (ReadOnlySpan<(float, float)>)[(-8, -172), (10, -172), (0, -124), (0, -106)])
            body.Put(SnowmanCoal, coalX, coalY);
        body.Put(SnowmanSmile, 1, -156);
        Piece nose = body.Put(SnowmanNose, 2, -164);
        body.Pressed().Wobbles().Sounds(Sounds.Body.Sneeze).Hops(nose, height: 30, sideways: 60).Puffs(Snow, 0, -160);
        Switch pulledOff = body.Switch().Hides(nose);
        pulledOff.Lasts(NEXT_NOSE_AFTER);
        nose.Dispenses(_carrot).TurnsOn(pulledOff);

        Place("Neck", -144, Board.Box(0, 0, 150, 120), SocketTagValues.CHARACTER_NECK).Take(NewScarf());
        Place("Face", -172, Board.Box(0, 0, 170, 110), SocketTagValues.CHARACTER_FACE);
        Place("Hat", -181, Board.Box(0, -20, 190, 200), SocketTagValues.CHARACTER_HAT).Take(NewHat());

        Holder Place(string name, float placeY, Rect zone, SocketTag? tag)
        {
            Piece point = body.Thing(name, 0, placeY).Scaled(HEAD_OF_A_PERSON);
            return new Holder(point, zone, tag).Swapping().Sounding(Sounds.Handle.Snap);
        }
    }

    private static Toy NewScarf() => Clothes.Scarf.Make();

    private static Toy NewHat() => Clothes.WoollyHat.Make();
}
