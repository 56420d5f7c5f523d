namespace Content;

/// <summary>
/// Toys that take others along: <c>room.Toy(Bags.Backpack, x, y).Inside.Toy(Foods.RedApple)</c>. Any toy becomes one; its picture
/// is then what is behind them.
/// </summary>
public static class Carrying
{
    private const float REACH_ABOVE = 60; // a zone that the toy covered wholly would notice nothing
    private const float TO_A_DOLLS_FOOT = 36; // below the finger that holds it over the toy
    private const float INNER_WIDTH = 0.85f;
    private const float DEEP_IN_A_HAT = 22; // pixels

    private static readonly DoorSounds _softBag = new(Sounds.Tap.Rustle, Sounds.Handle.Zip);

    extension(Toy toy)
    {
        /// <summary>It takes others along, in a place that is laid out before its picture.</summary>
        public Toy Carries(Func<Piece, Holder> layOut)
        {
            toy.Inside = layOut(toy.Look);
            return toy.Refit();
        }

        /// <summary>It is a small vehicle: a doll or a pet rides on it.</summary>
        /// <param name="saddle">How high, in parts of its height.</param>
        public Toy CarriesADoll(float saddle = 0.6f)
        {
            Rect drawn = toy.Outline;
            float width = MathF.Max(Board.FINGER, Board.Pixels(drawn.Width));
            float height = Board.Pixels(drawn.Height);
            return toy.Carries(look => new Holder(
                look.Thing("Saddle", Board.Pixels(drawn.Center.X), -Board.Pixels(drawn.Min.Y) - saddle * height),
                Board.Box(0, (saddle - 0.5f) * height + TO_A_DOLLS_FOOT / 2, width, height + TO_A_DOLLS_FOOT),
                SocketTagValues.AREA_PET_SITTING).Choosy().Sounding(Sounds.Handle.Sit));
        }

        /// <summary>It is a basket: it takes along what is put in it, behind this front.</summary>
        /// <param name="front">None for a plate or a board.</param>
        /// <param name="bottom">The y, from its pivot, at which things stand in it.</param>
        public Toy Carries(Picture? front, float bottom, int capacity = 4) =>
            toy.Fill(toy.Look, toy.FirstPicture.Picture, front, bottom, capacity);

        /// <summary>It is a hat: such things that are put on its crown are in there, and look out over it.</summary>
        public Toy CarriesInItsCrown(params SocketTag?[] kinds) => toy.Carries(look =>
        {
            float bottom = DEEP_IN_A_HAT - Board.Pixels(toy.Outline.Max.Y);
            Holder inside = look.Container(0, bottom, width: 90, REACH_ABOVE, below: TO_A_DOLLS_FOOT - bottom);
            inside.Own<SortingGroup>().SortingOrder = -1; // behind the hat's front
            return inside.Taking(kinds);
        });

        /// <summary>It is a tray: what it carries feels the sockets that it is held over. It must be tagged for those itself.</summary>
        public Toy Serves(Picture? front, float bottom, int capacity = 4)
        {
            toy.Carries(front, bottom, capacity).Inside.Add<SocketEventTransmiter>();
            return toy;
        }

        /// <summary>
        /// It is a bag, and its picture shows it shut. It starts open; a tap shuts it over its contents. Long things stand upright
        /// in it.
        /// </summary>
        public Toy Opens(Picture back, Picture front, float bottom, int capacity = 3)
        {
            Piece closed = toy.FirstPicture.Hidden();
            Piece open = toy.Look.Thing("Open");
            open.Put(back).Scaled(toy.Scale);
            toy.Fill(open, back, front, bottom, capacity);

            Bag bag = toy.Root.Add<Bag>();
            bag.lidOpen = open.GameObject;
            bag.lidClosed = closed.GameObject;
            DoorSounds sounds = toy.Stuff == Stuff.Cloth || toy.Stuff == Stuff.Paper ? _softBag : DoorSounds.Lid;
            bag.openSound = sounds.Open;
            bag.closeSound = sounds.Close;
            bag.fullAudio = Sounds.Handle.Full;
            bag.forceVerticalItems = Framework.Extensions.Bag.ForceVerticalItem.Dynamic;
            bag.shrinkFactor = 1;
            return toy;
        }

        /// <summary>
        /// It is a nesting doll: it opens for another that is held over it, and takes one that is smaller, with all that are in that. A
        /// tap or a finger that carries it off shuts it.
        /// </summary>
        /// <param name="lid">Stands open behind what is in it.</param>
        public Toy Nests(SocketTag? kind, SocketTag? opening, Picture back, Picture front, Picture lid, float bottom)
        {
            Piece closed = toy.FirstPicture;
            toy.Opens(back, front, bottom, capacity: 1).Inside.Taking(kind);
            toy.Look.Parts[^1].Hidden().Put(lid).Scaled(toy.Scale).Unmeasured().Hindmost();
            closed.GameObject.IsActiveSelf = true;

            Bag bag = toy.Root.Own<Bag>();
            bag.shrinkFactor = 0;
            bag.autoCloseWhenMoved = true;
            bag.forceVerticalItems = Framework.Extensions.Bag.ForceVerticalItem.Never;
            toy.Refit().Root.Feeler("Opening", toy.Outline, opening).Entered.Does(bag.OpenBag);
            return toy.Tagged(kind, SocketTagValues.CONTAINER_BAG).HoversOver(opening);
        }

        private Toy Fill(Piece look, Picture back, Picture? front, float bottom, int capacity)
        {
            Rect drawn = (front ?? back).DrawnArea;
            float scale = toy.Scale;
            float middle = Board.Pixels(drawn.Center.X) * scale;
            float width = Board.Pixels(drawn.Width) * scale;
            float rim = Board.Pixels(MathF.Max(drawn.Max.Y, back.DrawnArea.Max.Y)) * scale;
            float foot = bottom * scale;
            return toy.Carries(_ =>
            {
                Holder inside = look.Container(middle, foot, width * INNER_WIDTH,
                    reach: rim + foot + REACH_ABOVE, below: MathF.Max(TO_A_DOLLS_FOOT, -foot));
                if (front is not null) look.Put(front).Scaled(scale);
                return inside.Taking(SocketTagValues.CONTAINER_BAG).For(capacity);
            }).Untagged(SocketTagValues.CONTAINER_BAG);
        }
    }
}
