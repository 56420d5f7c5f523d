using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>A table with a place to stand at either end. Two who hold a bat there play as soon as they or the table get a ball.</summary>
public static class PingPongTables
{
    private const float FROM_THE_MIDDLE = 256;
    private const float TOP = -112;

    private static readonly Asset<KeyTag> _bat = Tags.DefineKind("Bat");

    /// <returns>Where the players stand, and the table's top.</returns>
    public static (Holder Left, Holder Right, Surface Top) AddPingPongTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Ping-pong table", x, y, shadow: 190).Layers(PingPongTable).Answers(Sounds.Cabinet.Pong);
        Surface top = table.Shelf(-184, 184, TOP).MadeOf(Grounds.Wood);
        table.Put(PingPongNet, 0, -98);

        Holder left = room.AddPlayersPlace(x - FROM_THE_MIDDLE, y - 10);
        Holder right = room.AddPlayersPlace(x + FROM_THE_MIDDLE, y - 10);
        PingPong game = table.Add<PingPong>();
        game.places = [table.Side(left, -1), table.Side(right, 1)];
        game.racketKeyTag = _bat;
        game.audioHolder = [table.Player(Sounds.Cabinet.Ping), table.Player(Sounds.Cabinet.Pong)];
        return (left, right, top);
    }

    public static Toy NewBat(Picture look)
    {
        Toy bat = Toy.Loose(look, Stuff.Wood).OfKind(_bat).Says(Sounds.Cabinet.Ping);
        bat.AddStrings(-42, width: 44, height: 30);
        return bat;
    }

    internal static Holder AddPlayersPlace(this Stage room, float x, float y) => room.Stand("Player's place", x, y).Footing(0, 0);

    private static PingPong.PlayingPlace Side(this Piece table, Holder place, float side)
    {
        Piece half = table.Thing("Half", side * 96, TOP);
        half.GameObject.Layer = LayerTable.IGNORE_RAYCAST;
        half.AddCourt(width: 184, reach: 90);
        return new() { socket = place.Socket, tableZone = half.GameObject.AddTrigger(Board.Box(0, 0, 120, 20)) };
    }
}
