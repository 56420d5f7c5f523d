namespace Content;

/// <summary>
/// Adds the parts of furniture that hold things and people. They are drawn in front of the pictures that are added before, and behind those
/// that are added later: add the back of a box, then its inside, then its front. The boxes in here are the zones in which a finger lets
/// something go, and are measured from the position of the part.
/// </summary>
public static class Holding
{
    private const float HANGING_HEIGHT = 0.93f; // how far up a thing hangs on its hook, as a share of its height

    // Pixels from a sleeper's chin.
    private const float CHIN_TO_HEAD_END = 80; // to the upper end of the zone
    private const float CHIN_TO_PILLOWS_END = 90;
    private const float CHIN_TO_MATTRESS = 22; // downwards

    private const float MARGIN_AT_FOOT_END = 30; // pixels at the foot of a bed on which no toy lies

    extension(Piece furniture)
    {
        /// <summary>Adds a level surface, on which things land and stay.</summary>
        public Surface AddShelf(float left, float right, float y) => new(furniture.AddGroup("Shelf", 0, y), left, right);

        /// <summary>Adds a spot for one thing, which stands there with its foot at this position.</summary>
        /// <param name="tags">The tags of what may stand there.</param>
        public Holder AddSpot(float x, float y, params SocketTag?[] tags) =>
            new Holder(furniture.AddGroup("Spot", x, y), Board.Box(0, -25, width: 70, height: 80), tags)
                .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.Snap);

        /// <summary>
        /// Adds a hook for one toy that can hang (see <see cref="Toy.HangsOnHooks"/>), or for a piece of washing: a child may hang a towel
        /// anywhere.
        /// </summary>
        /// <param name="shared">A zone that this hook shares with others. By default, the hook has a zone of its own.</param>
        public Holder AddHook(float x, float y, Zone? shared = null)
        {
            Piece point = furniture.AddGroup("Hook", x, y);
            SocketTag?[] tags = [Tags.Hook, Tags.Washing];
            Holder hook = shared is null ? new(point, Board.Box(0, 0, Board.FINGER_SIZE, height: 90), tags) : new(point, shared, tags);
            hook.Socket.receiveData.percentX = 0.5f;
            hook.Socket.receiveData.percentY = HANGING_HEIGHT;
            return hook.Snapping(Snap.AlignToSocket, Snap.AlignToSocket).ReceivesWithSound(Sounds.Handling.Hang);
        }

        /// <summary>Adds a hook among tools, where nobody hangs washing.</summary>
        public Holder AddToolHook(float x, float y) => furniture.AddHook(x, y).TakesOnly(Tags.Hook);

        /// <summary>
        /// Adds the inside of a box, a basket or a drawer. The position is the middle of its bottom. The x of toys in it counts from there.
        /// </summary>
        /// <param name="reachAbove">How far above the bottom a thing may be let go.</param>
        /// <param name="reachBelow">How far below the bottom a thing may be let go, over the front that hides the bottom.</param>
        public Holder AddContainer(float x, float y, float width, float reachAbove = 110, float reachBelow = 30) =>
            new Holder(furniture.AddGroup("Inside", x, y), Board.Box(0, (reachBelow - reachAbove) / 2, width, reachAbove + reachBelow),
                SocketTagValues.SHELF)
                .Snapping(Snap.InsideCollider, Snap.BaseToSocket).Capacity(SocketBase.UNLIMITED).RequiresExactAim();

        /// <summary>Adds the inside of a bin. Things that are thrown in vanish, and later are back where they lay at first.</summary>
        /// <param name="reachAbove">How far above the bottom a thing may be let go.</param>
        /// <param name="reachBelow">How far below the bottom a thing may be let go.</param>
        public Holder AddBin(float x, float y, float width, float reachAbove = 150, float reachBelow = 30)
        {
            Holder bin = furniture.AddContainer(x, y, width, reachAbove, reachBelow).HoldsByTheFoot().WithoutPreview()
                .TakesOnly(SocketTagValues.SANITARY_TRASHCAN);
            bin.Add<SocketDestroyOnReceive>();
            bin.GivenByFinger.Sounds(Sounds.Handling.IntoBin).Puffs(Puff.Dust, 0, -50).Puffs(Puff.WayHome, 0, -70);
            return bin;
        }

        /// <summary>
        /// Adds a box that notices toys with its tag which are held over it. To keep a toy from going into the box, use
        /// <see cref="Toy.NoticedBy"/>.
        /// </summary>
        /// <param name="zone">The box, in units from the position.</param>
        public Holder AddHoverZone(string name, Rect zone, SocketTag? tag, float x = 0, float y = 0) =>
            new Holder(furniture.AddGroup(name, x, y), zone, tag).WithoutPreview();

        /// <summary>Adds a seat for one person or doll. The position is that of their hips.</summary>
        public Holder AddSeat(float x, float y, float width = 120) =>
            new Holder(furniture.AddGroup("Seat", x, y), Board.Box(0, -30, width, height: 220), Tags.Sitting).RequiresExactAim()
                .ReceivesWithSound(Sounds.Handling.Sit);

        /// <summary>
        /// Adds the seat of a chair or a stool, on which things can lie as well. The position is that of the hips of whoever sits there.
        /// </summary>
        public Holder AddChair(float x, float y, float width = 120)
        {
            float shelfRadius = width / 3; // the zone for people reaches further to the sides
            furniture.AddShelf(x - shelfRadius, x + shelfRadius, y);
            return furniture.AddSeat(x, y, width);
        }

        /// <summary>
        /// Adds a spot where one person stands, such as behind a counter or a curtain. The position is that of their hips.
        /// </summary>
        public Holder AddStandingPlace(float x, float y) =>
            new Holder(furniture.AddGroup("Standing place", x, y), Board.Box(0, -110, width: 170, height: 260))
                .TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING).RequiresExactAim();

        /// <summary>Adds a spot where one person of any height stands on something. The position is that of their feet.</summary>
        public Holder AddFoothold(float x, float y) => furniture.AddStandingPlace(x, y).HoldsByTheFoot();

        /// <summary>Adds a bed for one person or doll, who lies with their feet to the right. The position is that of their chin.</summary>
        public Holder AddBed(float x, float y, float length = 280) =>
            new Holder(furniture.AddGroup("Bed", x, y), Board.Box(length / 2 - CHIN_TO_HEAD_END, 0, length, height: 190), Tags.Lying)
                .RequiresExactAim().ReceivesWithSound(Sounds.Handling.Sit);

        /// <summary>
        /// Adds room for toys on the blanket, beside whoever sleeps in a bed. Add it after the bed, or the sleeper would hide the toys.
        /// </summary>
        public Surface AddBedside(Holder bed)
        {
            float chinX = Board.Pixels(bed.Transform.LocalX);
            float chinY = -Board.Pixels(bed.Transform.LocalY); // units count upwards, pixels downwards
            float left = chinX - CHIN_TO_PILLOWS_END;
            float length = Board.Pixels(((BoxCollider2D)bed.Zone.zoneCollider).Size.X);
            return furniture.AddShelf(left, left + length - MARGIN_AT_FOOT_END, chinY + CHIN_TO_MATTRESS).MadeOf(Grounds.Carpet);
        }
    }
}
