using ForceVerticalItem = Framework.Extensions.Bag.ForceVerticalItem;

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

    // Pixels from a finger down to the foot of what it holds. A zone notices that foot, and not the finger. So zones reach this far below
    // the toy, for a finger that is over the toy itself.
    private const float FINGER_TO_FOOT = 36;

    // Values of Bag.shrinkFactor.
    private const float TAKES_ANY_SIZE = 1;
    private const float TAKES_WHAT_FITS_THROUGH = 0;

    private static readonly DoorSounds _softBag = new(Sounds.Tap.Rustle, Sounds.Handling.Zip);

    extension(Toy toy)
    {
        /// <summary>Gives the toy a holder for people or for other toys.</summary>
        /// <param name="layOut">
        /// Adds the holder to the toy's look, and then any pictures in front of the holder. Returns the holder.
        /// </param>
        public Toy HasInside(Func<Piece, Holder> layOut)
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
            float footY = -Board.Pixels(drawn.Min.Y);
            float seatY = footY - seatHeightShare * height;

            // A doll can be let go anywhere on the toy.
            float seatToMiddle = (seatHeightShare - 0.5f) * height; // downwards
            Rect reach = Board.Box(0, seatToMiddle + FINGER_TO_FOOT / 2, width, height + FINGER_TO_FOOT);
            return toy.HasInside(look =>
            {
                Piece seat = look.AddGroup("Saddle", Board.Pixels(drawn.Center.X), seatY);
                return new Holder(seat, reach, SocketTagValues.AREA_PET_SITTING).RequiresExactAim().ReceivesWithSound(Sounds.Handling.Sit);
            });
        }

        /// <summary>Makes the toy a basket, a bowl or a plate, which takes along what is put into it.</summary>
        /// <param name="front">The front of the basket, which hides the feet of the things in it. Null for a plate.</param>
        /// <param name="bottom">The y at which things stand in the toy, from its pivot, as its picture is drawn.</param>
        public Toy Carries(Picture? front, float bottom, int capacity = 4) =>
            toy.AddInside(toy.Look, toy.FirstPicture.Picture, front, bottom, capacity);

        /// <summary>Lets a hat carry things in its crown, over which they look out.</summary>
        /// <param name="kinds">The tags of the things that the hat takes.</param>
        public Toy CarriesInItsCrown(params SocketTag?[] kinds) => toy.HasInside(look =>
        {
            float upperEdgeY = -Board.Pixels(toy.Outline.Max.Y);
            float bottomY = upperEdgeY + CROWN_DEPTH;
            float bottomToPivot = -bottomY;
            Holder inside = look.AddContainer(0, bottomY, width: 90, REACH_ABOVE, reachBelow: bottomToPivot + FINGER_TO_FOOT);
            inside.GetOrAdd<SortingGroup>().SortingOrder = -1; // behind the hat's front
            return inside.TakesOnly(kinds);
        });

        /// <summary>
        /// Makes the toy a tray. What lies on it is used wherever the tray is held, as food is at a mouth. So the toy itself must have the
        /// tags of the sockets where it is to be used.
        /// </summary>
        /// <param name="front">The front rim of the tray. Null for a flat tray.</param>
        /// <param name="bottom">The y at which things stand on the tray, from its pivot, as its picture is drawn.</param>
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
        /// <param name="bottom">The y at which things stand in the bag, from its pivot, as its picture is drawn.</param>
        public Toy BecomesBag(Picture back, Picture front, float bottom, int capacity = 3)
        {
            (Bag bag, _, _) = toy.AddBag(back, front, bottom, capacity);
            bag.forceVerticalItems = ForceVerticalItem.Dynamic;
            bag.shrinkFactor = TAKES_ANY_SIZE;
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
            (Bag bag, Piece open, Piece closed) = toy.AddBag(back, front, bottom, capacity: 1);
            bag.forceVerticalItems = ForceVerticalItem.Never;
            bag.shrinkFactor = TAKES_WHAT_FITS_THROUGH;
            bag.autoCloseWhenMoved = true;
            toy.Inside.TakesOnly(kind);
            open.Put(lid).Scaled(toy.Scale).IgnoredByFingers().MovedToBack();

            // Unlike a bag, the doll is shut at first.
            open.Hidden();
            closed.GameObject.IsActiveSelf = true;

            toy.Refit().Root.AddHoverZone("Opening", toy.Outline, opening).HeldOver.Does(bag.OpenBag);
            return toy.FitsInto(kind, SocketTagValues.CONTAINER_BAG).NoticedBy(opening); // unlike a bag, the doll goes into bags
        }

        /// <summary>Makes the toy a bag that is open. Its first picture becomes that of the closed bag.</summary>
        private (Bag Bag, Piece Open, Piece Closed) AddBag(Picture back, Picture front, float bottom, int capacity)
        {
            Piece closed = toy.FirstPicture.Hidden();
            Piece open = toy.Look.AddGroup("Open");
            open.Put(back).Scaled(toy.Scale);
            toy.AddInside(open, back, front, bottom, capacity);

            Bag bag = toy.Root.Add<Bag>();
            bag.lidOpen = open.GameObject;
            bag.lidClosed = closed.GameObject;
            bool isSoft = toy.Stuff == Stuff.Cloth || toy.Stuff == Stuff.Paper;
            DoorSounds sounds = isSoft ? _softBag : DoorSounds.Lid;
            bag.openSound = sounds.Open;
            bag.closeSound = sounds.Close;
            bag.fullAudio = Sounds.Handling.ContainerFull;
            return (bag, open, closed);
        }

        /// <summary>
        /// Adds the holder for the contents, and then the front. Both are as large as the toy, whatever the size of its picture.
        /// </summary>
        /// <param name="look">The part that gets them.</param>
        private Toy AddInside(Piece look, Picture back, Picture? front, float bottom, int capacity)
        {
            float scale = toy.Scale;
            Rect drawn = (front ?? back).DrawnArea;
            float middleX = Board.Pixels(drawn.Center.X) * scale;
            float width = Board.Pixels(drawn.Width) * scale;
            float bottomY = bottom * scale;
            float rimY = -Board.Pixels(MathF.Max(drawn.Max.Y, back.DrawnArea.Max.Y)) * scale;

            // Things may be let go from a little above the rim down to the pivot, where the toy stands on the floor.
            float bottomToRim = bottomY - rimY;
            float bottomToPivot = -bottomY;
            Holder inside = look.AddContainer(
                middleX, bottomY, width * INNER_WIDTH, bottomToRim + REACH_ABOVE, reachBelow: MathF.Max(FINGER_TO_FOOT, bottomToPivot));
            if (front is not null) look.Put(front).Scaled(scale);

            // Things with this tag fit into bags. The toy itself loses the tag, so that no bag goes into another.
            toy.Inside = inside.TakesOnly(SocketTagValues.CONTAINER_BAG).Capacity(capacity);
            return toy.Refit().KeptOutOf(SocketTagValues.CONTAINER_BAG);
        }
    }
}
