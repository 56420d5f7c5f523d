using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A ping-pong table with a spot to stand at each end. When two people there hold bats, and a ball is given to one of them or put on the
/// table, they play by themselves.
/// </summary>
public static class PingPongTables
{
    private const float PLAYER_X = 256; // pixels from the middle of the table to either side

    // The top of the table, in pixels.
    private const float TOP_Y = -112;
    private const float HALF_LENGTH = 184; // from the net to either end
    private const float MIDDLE_OF_HALF = 96; // from the net

    private static readonly Asset<KeyTag> _bat = Tags.DefineKind("Bat");

    /// <returns>Where the two players stand, and the top of the table.</returns>
    public static (Holder Left, Holder Right, Surface Top) AddPingPongTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Ping-pong table", x, y, shadowRadius: 190).Layers(PingPongTable)
            .WobblesWhenPressed(Sounds.ArcadeGame.Pong);
        Surface top = table.AddShelf(-HALF_LENGTH, HALF_LENGTH, TOP_Y).MadeOf(Grounds.Wood);
        table.Put(PingPongNet, 0, -98);

        float playersY = y - 10; // a little behind the table
        Holder left = room.AddPlayersSpot(x - PLAYER_X, playersY);
        Holder right = room.AddPlayersSpot(x + PLAYER_X, playersY);
        PingPong game = table.Add<PingPong>();
        game.places = [table.AddHalf(-MIDDLE_OF_HALF, left), table.AddHalf(MIDDLE_OF_HALF, right)];
        game.racketKeyTag = _bat;
        game.audioHolder = [table.AddSoundPlayer(Sounds.ArcadeGame.Ping), table.AddSoundPlayer(Sounds.ArcadeGame.Pong)];
        return (left, right, top);
    }

    public static Toy NewBat(Picture look)
    {
        Toy bat = Toy.FromPicture(look, Stuff.Wood).OfKind(_bat).SoundsWhenTapped(Sounds.ArcadeGame.Ping);
        bat.AddStrings(y: -42, width: 44, height: 30);
        return bat;
    }

    /// <summary>Adds a spot on the floor where one player stands. The position is that of their feet.</summary>
    internal static Holder AddPlayersSpot(this Stage room, float x, float y) => room.AddFurniture("Player's place", x, y).AddFoothold(0, 0);

    /// <summary>Adds one half of the table's top, on which the ball bounces, and where a ball that is put down is served.</summary>
    private static PingPong.PlayingPlace AddHalf(this Piece table, float x, Holder player)
    {
        Piece half = table.AddGroup("Half", x, TOP_Y);
        half.GameObject.Layer = LayerTable.IGNORE_RAYCAST; // fingers touch the table through it
        half.AddCourt(width: HALF_LENGTH, reach: 90);
        Collider2D bounceArea = half.GameObject.AddTrigger(Board.Box(0, 0, width: 120, height: 20));
        return new() { socket = player.Socket, tableZone = bounceArea };
    }
}
