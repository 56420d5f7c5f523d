using static Content.Pictures.Playroom;

namespace Content.Art;

/// <summary>A board for badges, letters and drawings. It takes only one badge of each kind.</summary>
public static class PinBoards
{
    private static readonly Asset<SocketTag> _badge = SocketTagValues.DefineTag("BADGE"); // letters and drawings have the tag of Papers
    private static readonly Asset<KeyTag> _star = Tags.DefineKind("Star badge");
    private static readonly Asset<KeyTag> _heart = Tags.DefineKind("Heart badge");
    private static readonly Asset<KeyTag> _moon = Tags.DefineKind("Moon badge");

    /// <summary>Adds the board with one star on it, and three more badges on the floor to its right.</summary>
    public static void AddPinBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Pin board", x, y).Layers(PinBoard).WobblesWhenPressed(Sounds.Tap.Wood);
        Holder cork = new Holder(board.AddGroup("Cork"), Board.Box(0, 0, width: 216, height: 108), _badge, Papers.OnWalls)
            .Snapping(Snap.InsideCollider, Snap.InsideCollider).Capacity(SocketBase.UNLIMITED).ReceivesWithSound(Sounds.Handling.Snap);
        cork.GivenByFinger.Puffs(Puff.Sparkles);

        cork.AddBadge(BadgeStar, _star, -64, 34);

        // These lie on the floor.
        room.AddBadge(BadgeStar, _star, x + 178, 742).Named("Second star badge");
        room.AddBadge(BadgeHeart, _heart, x + 140, 722);
        room.AddBadge(BadgeMoon, _moon, x + 222, 728);
    }

    /// <summary>Adds a badge. The board takes at most one badge of its kind.</summary>
    private static Toy AddBadge(this ToyHolder holder, Picture picture, KeyTag kind, float x, float y) =>
        holder.AddToy(picture, Stuff.LightMetal, x, y).AtMost(limit: 1, kind, _badge);
}
