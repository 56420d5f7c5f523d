using Content.Household;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Drawings and photographs, and what they hang on, each by a pin of its own.</summary>
public static class Papers
{
    /// <summary>Of what paper is pinned or pegged to.</summary>
    internal static readonly Asset<SocketTag> OnWalls = SocketTagValues.DefineTag("PICTURE_ON_WALL");

    private static readonly Asset<KeyTag> _paper = Tags.DefineKind(Xerox.PAPER);

    private static readonly Asset<GameObject>[] _pins = [.. (new Picture[] { PinRed, PinStar, PinFlower, PinLadybird }).Select(Pin)];
    private static readonly Asset<GameObject>[] _pegs = [.. (new Picture[] { PegCoral, PegSun, PegTeal }).Select(Pin)];

    /// <summary>What a copier takes.</summary>
    internal static readonly Asset<SocketTag> Copied = SocketTagValues.DefineTag("PAPER");

    /// <summary>A photograph that is still blank.</summary>
    internal static readonly Asset<GameObject> Photo = Toy.Template("Photo", () =>
    {
        SpriteRenderer film = null!;
        Toy photo = new Toy("photo", Stuff.Paper, look =>
        {
            film = look.Film(PhotoBlank, -48, -28);
            look.Put(PhotoFrame, -48, -28);
        }).Tagged(OnWalls).Posted();
        photo.Root.AfterLoad().Event.WireSet(() => film.Sprite, PhotoBlank.Value); // blank again, it can be printed again
        return photo;
    });

    public static Toy Drawing(this ToyHolder holder, Picture picture, float x, float y = 0) => holder.Take(NewDrawing(picture), x, y);

    public static Toy NewDrawing(Picture picture)
    {
        Toy drawing = Toy.Loose(picture, Stuff.Paper).Says(Sounds.House.Page).Tagged(OnWalls, Copied).Posted();
        drawing.Root.Add<DataHolderKeyTag>().values = [_paper];
        return drawing;
    }

    /// <summary>
    /// Adds a picture that a camera replaces; gives what shows it. No save keeps what was taken: then it is this one again.
    /// </summary>
    internal static SpriteRenderer Film(this Piece piece, Picture blank, float x = 0, float y = 0)
    {
        // Cameras look for the first.
        Piece taken = piece.Put(blank, x, y);
        Piece behind = piece.Put(blank, x, y);
        (taken.Renderer.SortingOrder, behind.Renderer.SortingOrder) = (behind.Renderer.SortingOrder, taken.Renderer.SortingOrder);
        return taken.Renderer;
    }

    /// <summary>A board of cork.</summary>
    public static Holder AddCorkBoard(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Cork board", x, y).Layers(PinBoard).Answers(Sounds.Tap.Wood);
        return board.Hanging(Board.Box(0, 0, 370, 214), _pins).Snapping(Snap.InsideCollider, Snap.InsideCollider);
    }

    /// <summary>A line on which photographs dry.</summary>
    public static Holder AddPhotoLine(this Stage room, float x, float y)
    {
        Piece line = room.Thing("Photo line", x, y).Layers(PhotoLine).Answers(Sounds.Tap.Spring);
        Holder cord = line.Hanging(Board.Box(0, 60, 360, 150), _pegs).Snapping(Snap.InsideCollider, Snap.AlignToSocket);
        cord.Socket.receiveData.percentY = 1;
        cord.Transform.LocalY = Board.Offset(0, 16).Y;
        return cord;
    }

    private static Holder Hanging(this Piece furniture, Rect zone, Asset<GameObject>[] pins)
    {
        Holder pictures = new Holder(furniture.Thing("Pictures"), zone, OnWalls)
            .Capacity(SocketBase.UNLIMITED).TakesByPivot().Sounding(Sounds.Handle.Snap);
        pictures.Add<PhotoPinSpawner>().pinPrefabs = [.. pins.Select(pin => pin.Value)];
        return pictures;
    }

    private static Asset<GameObject> Pin(Picture picture) => new($"Pins/{picture.Path}", () =>
    {
        Piece pin = Piece.Wrap(new GameObject("Pin")).Lit();
        pin.GetOrAdd<SortingGroup>();
        pin.Put(picture);
        return pin.GameObject;
    });
}
