using Content.Beauty;
using Content.Cooking;
using static Content.Pictures.Mountain;

namespace Content.Toys;

/// <summary>
/// A snowman, and snowballs. The snowman wears any hat, any glasses and any scarf that a child puts on him, and sneezes at a touch. His
/// nose is a carrot that can be taken. After a while he has a new one.
/// </summary>
public static class Snowmen
{
    private const float SCALE = 1.7f; // of the snowman's pictures
    private const float CLOTHES_SCALE = 0.42f; // of clothes on the snowman, before he is scaled himself
    private const float SECONDS_WITHOUT_NOSE = 20;

    private static readonly Asset<GameObject> _snowball = Toy.Template("Picked snowball", NewSnowball);
    private static readonly Asset<GameObject> _carrot = Foods.Carrot.Template("Snowman's nose");

    public static readonly Puff Snow =
        new("Snow", new(Snowball) { Count = 12, Size = 0.1f, Speed = 2.6f, Gravity = 0.8f, Seconds = 0.7f, SpreadDegrees = 70 });

    public static Toy NewSnowball()
    {
        Toy ball = Toy.FromPicture(Snowball, Stuff.Plush, height: 36).Named("Snowball").SoundsWhenTapped(Sounds.Mountain.SnowSplat);
        ball.BurstsOnHeads(Sounds.Mountain.SnowSplat, Snow).Rolls();
        ball.Landed.Sounds(Sounds.Mountain.SnowSplat).Puffs(Snow);
        return ball;
    }

    /// <summary>Adds a heap of snowballs. A finger can take as many as it likes.</summary>
    public static void AddSnowballs(this Stage room, float x, float y)
    {
        Piece heap = room.AddFurniture("Snowballs", x, y, shadowRadius: 50);
        Vector2[] balls = [new(-30, 0), new(0, 0), new(30, 0), new(-15, -24), new(15, -24), new(0, -46)];
        foreach (Vector2 ball in balls) heap.Put(Snowball, ball.X, ball.Y).Scaled(1.4f);
        heap.Dispenses(_snowball).Wobbles();
    }

    public static void AddSnowman(this Stage room, float x, float y)
    {
        Piece snowman = room.AddFurniture("Snowman", x, y, shadowRadius: 90);
        Piece body = snowman.AddGroup("Body").Scaled(SCALE);
        Piece nose = body.AddPictures();
        body.Pressed().Wobbles().Sounds(Sounds.Body.Sneeze).Hops(nose, height: 30, sideways: 60).Puffs(Snow, 0, -160);
        Switch noseIsGone = body.AddSwitch().Hides(nose);
        noseIsGone.TurnsOffAfter(SECONDS_WITHOUT_NOSE);
        nose.Dispenses(_carrot).TurnsOn(noseIsGone);

        Holder neck = body.AddClothesHolder("Neck", -144, Board.Box(0, 0, width: 150, height: 120), SocketTagValues.CHARACTER_NECK);
        neck.AddToy(Clothes.Scarf.Make());
        body.AddClothesHolder("Face", -172, Board.Box(0, 0, width: 170, height: 110), SocketTagValues.CHARACTER_FACE);
        Holder head = body.AddClothesHolder("Hat", -181, Board.Box(0, -20, width: 190, height: 200), SocketTagValues.CHARACTER_HAT);
        head.AddToy(Clothes.WoollyHat.Make());
    }

    /// <returns>The nose.</returns>
    private static Piece AddPictures(this Piece body)
    {
        body.Put(SnowmanBallLarge);
        body.Put(SnowmanBallMedium, 0, -84);
        body.Put(SnowmanArm, 32, -122);
        body.Put(SnowmanArm, -32, -122).Mirrored();
        body.Put(SnowmanBallSmall, 0, -142);
        body.Put(SnowmanCoal, -8, -172); // the eyes
        body.Put(SnowmanCoal, 10, -172);
        body.Put(SnowmanCoal, 0, -124); // the buttons
        body.Put(SnowmanCoal, 0, -106);
        body.Put(SnowmanSmile, 1, -156);
        return body.Put(SnowmanNose, 2, -164);
    }

    /// <summary>Adds a holder for one garment. The garment that it has falls down when it is given another.</summary>
    private static Holder AddClothesHolder(this Piece body, string name, float y, Rect zone, SocketTag? tag)
    {
        Piece point = body.AddGroup(name, 0, y).Scaled(CLOTHES_SCALE);
        return new Holder(point, zone, tag).DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Snap);
    }
}
