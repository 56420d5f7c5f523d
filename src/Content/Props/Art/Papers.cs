using Content.Household;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Drawings and photos, and what they can be hung on: a cork board with pins, and a line with pegs.</summary>
public static class Papers
{
    /// <summary>The tag of all paper that can be pinned or pegged up.</summary>
    internal static readonly Asset<SocketTag> OnWalls = SocketTagValues.DefineTag("PICTURE_ON_WALL");

    /// <summary>The tag by which a copier knows paper on its glass.</summary>
    private static readonly Asset<KeyTag> _copierPaper = Tags.DefineKind(Xerox.PAPER);

    /// <summary>The tag by which paper fits onto a copier's glass and into its tray.</summary>
    internal static readonly Asset<SocketTag> Copied = SocketTagValues.DefineTag("PAPER");

    private static readonly Asset<GameObject>[] _pins =
        [NewPin(PinRed), NewPin(PinStar), NewPin(PinFlower), NewPin(PinLadybird)];
    private static readonly Asset<GameObject>[] _pegs = [NewPin(PegCoral), NewPin(PegSun), NewPin(PegTeal)];

    /// <summary>A blank photo, on which an instant camera prints.</summary>
    internal static readonly Asset<GameObject> Photo = Toy.Template("Photo", () =>
    {
        // Where the film has its lower left corner, in pixels from the foot of the photo. Both pictures have their pivots there.
        const float FILM_X = -48;
        const float FILM_Y = -28;

        SpriteRenderer film = null!; // set while the photo adds its pictures
        Toy photo = new Toy("photo", Stuff.Paper, look =>
        {
            film = look.Film(PhotoBlank, FILM_X, FILM_Y);
            look.Put(PhotoFrame, FILM_X, FILM_Y);
        }).FitsInto(OnWalls).Posted();

        // Photographs are never saved. After a load, the photo is blank, and can be printed again.
        photo.Root.AfterLoad().Event.WireSet(() => film.Sprite, PhotoBlank.Value);
        return photo;
    });

    /// <summary>Adds a drawing, which can be hung up and copied.</summary>
    public static Toy AddDrawing(this ToyHolder holder, Picture picture, float x, float y = 0) => holder.AddToy(NewDrawing(picture), x, y);

    public static Toy NewDrawing(Picture picture)
    {
        Toy drawing = Toy.FromPicture(picture, Stuff.Paper).SoundsWhenTapped(Sounds.House.Page).FitsInto(OnWalls, Copied).Posted();
        drawing.Root.Add<DataHolderKeyTag>().values = [_copierPaper];
        return drawing;
    }

    /// <summary>
    /// Adds a picture on which a camera shows its photograph. Photographs are never saved: after a load, the blank picture is there again.
    /// </summary>
    /// <returns>The renderer that is to show the photograph.</returns>
    internal static SpriteRenderer Film(this Piece piece, Picture blank, float x = 0, float y = 0)
    {
        Piece photograph = piece.Put(blank, x, y);
        Piece background = piece.Put(blank, x, y);

        // A camera shows its photograph in place of the first picture of a thing. So the first one has to be in front, but a piece draws
        // its first picture behind the others. The two swap their sorting orders.
        (photograph.Renderer.SortingOrder, background.Renderer.SortingOrder) =
            (background.Renderer.SortingOrder, photograph.Renderer.SortingOrder);
        return photograph.Renderer;
    }

    /// <summary>Adds a board to which drawings and photos are pinned.</summary>
    public static Holder AddCorkBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Cork board", x, y).Layers(PinBoard).WobblesWhenPressed(Sounds.Tap.Wood);
        return board.TakesPaper(Board.Box(0, 0, width: 370, height: 214), _pins).Snapping(Snap.InsideCollider, Snap.InsideCollider);
    }

    /// <summary>Adds a line on which drawings and photos hang in a row.</summary>
    public static Holder AddPhotoLine(this Stage room, float x, float y)
    {
        Piece line = room.AddGroup("Photo line", x, y).Layers(PhotoLine).WobblesWhenPressed(Sounds.Tap.Spring);
        Holder cord = line.TakesPaper(Board.Box(0, 60, width: 360, height: 150), _pegs).Snapping(Snap.InsideCollider, Snap.AlignToSocket);
        cord.Socket.receiveData.percentY = 1; // paper hangs by its upper edge
        cord.Transform.LocalY = Board.Offset(0, 16).Y; // the cord hangs a little below the pivot of its picture
        return cord;
    }

    /// <summary>Adds a holder for any number of drawings and photos.</summary>
    /// <param name="zone">Where paper can be let go, in units from the furniture's pivot.</param>
    /// <param name="pins">Each paper gets one of these, by chance.</param>
    private static Holder TakesPaper(this Piece furniture, Rect zone, Asset<GameObject>[] pins)
    {
        Holder papers = new Holder(furniture.AddGroup("Pictures"), zone, OnWalls)
            .Capacity(SocketBase.UNLIMITED).RequiresExactAim().ReceivesWithSound(Sounds.Handling.Snap);
        papers.Add<PhotoPinSpawner>().pinPrefabs = [.. pins.Select(pin => pin.Value)];
        return papers;
    }

    /// <summary>Makes a template of a pin or a peg.</summary>
    private static Asset<GameObject> NewPin(Picture picture) => new($"Pins/{picture.Path}", () =>
    {
        Piece pin = Piece.Wrap(new GameObject("Pin")).LitByLamps();
        pin.GetOrAdd<SortingGroup>();
        pin.Put(picture);
        return pin.GameObject;
    });
}
