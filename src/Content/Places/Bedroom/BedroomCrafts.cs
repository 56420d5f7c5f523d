using static Content.Pictures.Playroom;
using Snap = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Content;

/// <summary>The board that takes one badge of each kind, and the easel with its stamp.</summary>
internal static class BedroomCrafts
{
    private static readonly Asset<SocketTag> _pinned = SocketTagValues.DefineTag("BADGE");
    private static readonly Asset<SocketTag> _stamped = SocketTagValues.DefineTag("STAMP");
    private static readonly Asset<KeyTag> _star = Tags.DefineKind("Star badge"), _heart = Tags.DefineKind("Heart badge");
    private static readonly Asset<KeyTag> _moon = Tags.DefineKind("Moon badge");

    public static void AddPinBoard(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Pin board", x, y).Layers(PinBoard).Answers(Sounds.Tap.Wood);
        Holder cork = new Holder(board.Thing("Cork"), Board.Box(0, 0, 216, 108), _pinned)
            .Snapping(Snap.InsideCollider, Snap.InsideCollider).For(SocketBase.UNLIMITED).Sounding(Sounds.Handle.Snap);
        cork.Given.Puffs(Puff.Sparkles);

        cork.AddBadge(BadgeStar, _star, -64, 34);
        room.AddBadge(BadgeStar, _star, x + 190, 742).Named("Second star badge");
        room.AddBadge(BadgeHeart, _heart, x + 130, 690);
        room.AddBadge(BadgeMoon, _moon, x + 280, 716);
    }

    public static void AddEasel(this Stage room, float x, float y)
    {
        Piece easel = room.Stand("Easel", x, y, shadow: 90).Layers(Easel);
        Piece prints = easel.Put(Prints1);
        easel.Answers(Sounds.Tap.Rustle);
        var paper = new Holder(easel.Thing("Paper", 0, -150), Board.Box(0, -50, 148, 100), _stamped);
        paper.Sounding(Sounds.Tap.Plop).Given.Cycles(prints, Prints1, Prints2, Prints3, Prints4, Prints5).Wobbles(easel);

        Surface ledge = easel.Shelf(-96, 96, -104);
        ledge.Toy(Icons.Crayon, Stuff.Wood, 14, high: 40).ShadowMoved(-10, 0);
        ledge.Toy(Stamp, Stuff.Wood, 66).Stamps(_stamped).Wobbles();
    }

    private static Toy AddBadge(this ToyHolder holder, Picture picture, KeyTag kind, float x, float y) =>
        holder.Toy(picture, Stuff.LightMetal, x, y).AtMost(1, kind, _pinned);
}
