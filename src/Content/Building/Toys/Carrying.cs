namespace Content;

/// <summary>
/// Makes toys that take others along, such as bags, baskets and trays.
/// <c>room.AddToy(Bags.Backpack, x, y).Inside.AddToy(Foods.RedApple)</c> puts an apple into a backpack. The picture that a toy has before
/// these calls becomes its back, in front of which its contents are drawn.
/// </summary>
public static class Carrying
{
    private const float INNER_WIDTH = 0.85f; // the width for things, as a share of the toy's width
    private const float CROWN_DEPTH = 22; // pixels, of a hat
    private const float REACH_ABOVE = 60; // pixels above the toy in which a thing may be let go to fall into it

    // Pixels from a finger down to the foot of what it holds. A thing is noticed where its foot is. So the zone reaches this far below the
    // toy, for a finger that is over the toy itself.
    private const float FINGER_TO_FOOT = 36;

    private static readonly DoorSounds _softBag = new(Sounds.Tap.Rustle, Sounds.Handling.Zip);

    extension(Toy toy)
    {
        /// <summary>Gives the toy a holder for other toys.</summary>
        /// <param name="layOut">
        /// Adds the holder to the toy's look, and then any pictures in front of the holder. Returns the holder.
        /// </param>
        public Toy Carries(Func<Piece, Holder> layOut)
        {
            toy.Inside = layOut(toy.Look);
            return toy.Refit();
        }

        /// <summary>Makes the toy a small vehicle, on which a doll or a pet rides.</summary>
        /// <param name="seatHeightShare">Height of the seat, as a share of the toy's height.</param>
        public Toy CarriesADoll(float seatHeightShare = 0.6f)
        {
            Rect drawn = toy.Outline;
            float width = MathF.Max(Board.FINGER_SIZE, Board.Pixels(drawn.Width));
            float height = Board.Pixels(drawn.Height);
            Rect reach = Board.Box(0, (seatHeightShare - 0.5f) * height + FINGER_TO_FOOT / 2, width, height + FINGER_TO_FOOT);
            return toy.Carries(look =>
            {
                Piece seat = look.AddGroup("Saddle", Board.Pixels(drawn.Center.X), -Board.Pixels(drawn.Min.Y) - seatHeightShare * height);
                return new Holder(seat, reach, SocketTagValues.AREA_PET_SITTING).RequiresExactAim().ReceivesWithSound(Sounds.Handling.Sit);
            });
        }

        /// <summary>Makes the toy a basket, a bowl or a plate, which takes along what is put into it.</summary>
        /// <param name="front">The front of the basket, which hides the feet of the things in it. Null for a plate.</param>
        /// <param name="bottom">The y at which things stand in the toy, from its pivot.</param>
        public Toy Carries(Picture? front, float bottom, int capacity = 4) =>
            toy.AddInside(toy.Look, toy.FirstPicture.Picture, front, bottom, capacity);

        /// <summary>Lets a hat carry things in its crown, over which they look out.</summary>
        /// <param name="kinds">The tags of the things that the hat takes.</param>
        public Toy CarriesInItsCrown(params SocketTag?[] kinds) => toy.Carries(look =>
        {
            float bottom = CROWN_DEPTH - Board.Pixels(toy.Outline.Max.Y);
            Holder inside = look.AddContainer(0, bottom, width: 90, REACH_ABOVE, reachBelow: FINGER_TO_FOOT - bottom);
            inside.GetOrAdd<SortingGroup>().SortingOrder = -1; // behind the hat's front
            return inside.TakesOnly(kinds);
        });

        /// <summary>
        /// Makes the toy a tray. What lies on it is used wherever the tray is held, as food is at a mouth. So the toy itself must have the
        /// tags of the sockets where it is to be used.
        /// </summary>
        /// <param name="front">The front rim of the tray. Null for a flat tray.</param>
        /// <param name="bottom">The y at which things stand on the tray, from its pivot.</param>
        public Toy BecomesTray(Picture? front, float bottom, int capacity = 4)
        {
            toy.Carries(front, bottom, capacity).Inside.Add<SocketEventTransmiter>();
            return toy;
        }

        /// <summary>
        /// Makes the toy a bag, which is open at first, and which a tap shuts and opens. The picture that the toy has before shows the shut
        /// bag. Long things stand upright in the bag.
        /// </summary>
        /// <param name="back">The open bag, behind its contents.</param>
        /// <param name="front">The open bag, in front of its contents.</param>
        /// <param name="bottom">The y at which things stand in the bag, from its pivot.</param>
        public Toy BecomesBag(Picture back, Picture front, float bottom, int capacity = 3)
        {
            Piece closed = toy.FirstPicture.Hidden();
            Piece open = toy.Look.AddGroup("Open");
            open.Put(back).Scaled(toy.Scale);
            toy.AddInside(open, back, front, bottom, capacity);

            Bag bag = toy.Root.Add<Bag>();
            bag.lidOpen = open.GameObject;
            bag.lidClosed = closed.GameObject;
            DoorSounds sounds = toy.Stuff == Stuff.Cloth || toy.Stuff == Stuff.Paper ? _softBag : DoorSounds.Lid;
            bag.openSound = sounds.Open;
            bag.closeSound = sounds.Close;
            bag.fullAudio = Sounds.Handling.Full;
            bag.forceVerticalItems = Framework.Extensions.Bag.ForceVerticalItem.Dynamic;
            bag.shrinkFactor = 1;
            return toy;
        }

        /// <summary>
        /// Makes the toy a nesting doll. It opens when another doll is held over it, and takes one smaller doll with all that are inside
        /// that one. It shuts at a tap, or when a finger carries it off.
        /// </summary>
        /// <param name="kind">The tag that lets dolls go into each other.</param>
        /// <param name="opening">The tag by which the dolls notice each other, and open.</param>
        /// <param name="lid">The upper half, which stands behind the open doll.</param>
        public Toy BecomesNestingDoll(SocketTag? kind, SocketTag? opening, Picture back, Picture front, Picture lid, float bottom)
        {
            Piece closed = toy.FirstPicture;
            toy.BecomesBag(back, front, bottom, capacity: 1).Inside.TakesOnly(kind);
            Piece open = toy.Look.Parts[^1];
            open.Hidden().Put(lid).Scaled(toy.Scale).IgnoredByFingers().MovedToBack();
            closed.GameObject.IsActiveSelf = true;

            Bag bag = toy.Root.GetOrAdd<Bag>();
            bag.shrinkFactor = 0;
            bag.autoCloseWhenMoved = true;
            bag.forceVerticalItems = Framework.Extensions.Bag.ForceVerticalItem.Never;
            toy.Refit().Root.AddHoverZone("Opening", toy.Outline, opening).HeldOver.Does(bag.OpenBag);
            return toy.FitsInto(kind, SocketTagValues.CONTAINER_BAG).NoticedBy(opening);
        }

        private Toy AddInside(Piece look, Picture back, Picture? front, float bottom, int capacity)
        {
            Rect drawn = (front ?? back).DrawnArea;
            float scale = toy.Scale;
            float middle = Board.Pixels(drawn.Center.X) * scale;
            float width = Board.Pixels(drawn.Width) * scale;
            float rim = Board.Pixels(MathF.Max(drawn.Max.Y, back.DrawnArea.Max.Y)) * scale;
            float foot = bottom * scale;

            Holder inside = look.AddContainer(
                middle, foot, width * INNER_WIDTH, reachAbove: rim + foot + REACH_ABOVE, reachBelow: MathF.Max(FINGER_TO_FOOT, -foot));
            if (front is not null) look.Put(front).Scaled(scale);
            toy.Inside = inside.TakesOnly(SocketTagValues.CONTAINER_BAG).Capacity(capacity);
            return toy.Refit().KeptOutOf(SocketTagValues.CONTAINER_BAG); // no bag goes into another
        }
    }
}
