namespace Content;

/// <summary>
/// The parts of furniture that hold things. Each is drawn in its turn among the furniture's pictures: add the back, then
/// these, then the front.
/// </summary>
public static class Holding
{
    private const float HANGS_BY = 0.93f; // of a thing's height

    extension(Piece furniture)
    {
        /// <summary>Adds a level surface at that y.</summary>
        public Surface Shelf(float left, float right, float y) => new(furniture.Thing("Shelf", 0, y), left, right);

        /// <summary>Adds a place for one thing with one of the tags, whose foot snaps to that point.</summary>
        public Holder Spot(float x, float y, params SocketTag?[] tags) =>
            new Holder(furniture.Thing("Spot", x, y), Board.Box(0, -25, 70, 80), tags)
                .ByTheFoot().Sounding(Sounds.Handle.Snap);

        /// <summary>Adds a hook, from which one toy hangs by its top that <see cref="Toy.Hangs"/> or has been washed.</summary>
        /// <param name="shared">A zone that it shares with its neighbours, in place of its own.</param>
        public Holder Hook(float x, float y, Zone? shared = null)
        {
            Piece point = furniture.Thing("Hook", x, y);
            SocketTag?[] tags = [Tags.Hook, Tags.Washing];
            Holder hook = shared is null ? new(point, Board.Box(0, 0, Board.FINGER, 90), tags) : new(point, shared, tags);
            hook.Socket.receiveData.percentX = 0.5f;
            hook.Socket.receiveData.percentY = HANGS_BY;
            return hook.Snapping(Snap.AlignToSocket, Snap.AlignToSocket).Sounding(Sounds.Handle.Hang);
        }

        /// <summary>The same among tools, where nobody hangs washing.</summary>
        public Holder ToolHook(float x, float y) => furniture.Hook(x, y).Taking(Tags.Hook);

        /// <summary>
        /// Adds the inside of a box, a basket or a drawer, by the middle of its bottom. A toy's x counts from there.
        /// </summary>
        /// <param name="reach">How far above the bottom a thing may be let go.</param>
        /// <param name="below">The same below the bottom, over what hides it.</param>
        public Holder Container(float x, float y, float width, float reach = 110, float below = 30) =>
            new Holder(furniture.Thing("Inside", x, y), Board.Box(0, (below - reach) / 2, width, reach + below), SocketTagValues.SHELF)
                .Snapping(Snap.InsideCollider, Snap.BaseToSocket).For(SocketBase.UNLIMITED).Choosy();

        /// <summary>Adds the inside of a bin: what is put there is gone, and grows back at home after half a minute.</summary>
        public Holder Bin(float x, float y, float width, float reach = 150, float below = 30)
        {
            Holder bin = furniture.Container(x, y, width, reach, below).Taking(SocketTagValues.SANITARY_TRASHCAN).WithoutPreview();
            bin.Add<SocketDestroyOnReceive>();
            bin.Given.Sounds(Sounds.Handle.Bin).Puffs(Puff.Dust, 0, -50).Puffs(Puff.GoesHome, 0, -70);
            return bin.ByTheFoot();
        }

        /// <summary>Adds a box, in units from that point, that feels toys which <see cref="Toy.HoversOver"/> that tag.</summary>
        public Holder Feeler(string name, Rect zone, SocketTag? tag, float x = 0, float y = 0) =>
            new Holder(furniture.Thing(name, x, y), zone, tag).WithoutPreview();

        /// <summary>Adds a seat for one person or doll, by the point of the hips.</summary>
        public Holder Seat(float x, float y, float width = 120) =>
            new Holder(furniture.Thing("Seat", x, y), Board.Box(0, -30, width, 220), Tags.Sitting).Choosy()
                .Sounding(Sounds.Handle.Sit);

        /// <summary>The same of a chair or a stool: things lie on it as well.</summary>
        public Holder Chair(float x, float y, float width = 120)
        {
            furniture.Shelf(x - width / 3, x + width / 3, y);
            return furniture.Seat(x, y, width);
        }

        /// <summary>Adds a place where one person stands, behind a counter or a curtain, by the point of the hips.</summary>
        public Holder StandingPlace(float x, float y) =>
            new Holder(furniture.Thing("Standing place", x, y), Board.Box(0, -110, 170, 260))
                .Taking(SocketTagValues.AREA_CHARACTER_STANDING).Choosy();

        /// <summary>The same by the point of the feet, so that people of any height stand on it.</summary>
        public Holder Footing(float x, float y) => furniture.StandingPlace(x, y).ByTheFoot();

        /// <summary>Adds a bed for one person or doll, by the point of the sleeper's chin; the feet lie to the right.</summary>
        public Holder Bed(float x, float y, float length = 280) =>
            new Holder(furniture.Thing("Bed", x, y), Board.Box(length / 2 - 80, 0, length, 190), Tags.Lying).Choosy()
                .Sounding(Sounds.Handle.Sit);

        /// <summary>
        /// Adds room for toys beside whoever sleeps in that bed, on its blanket: add it after that, or they would seem to be gone.
        /// </summary>
        public Surface Bedside(Holder bed)
        {
            const float MATTRESS_BELOW_CHIN = 22;
            const float PILLOW_LENGTH = 90;
            const float EDGE = 30;
            float x = Board.Pixels(bed.Transform.LocalX);
            float y = -Board.Pixels(bed.Transform.LocalY);
            float left = x - PILLOW_LENGTH;
            float length = Board.Pixels(((BoxCollider2D)bed.Zone.zoneCollider).Size.X);
            return furniture.Shelf(left, left + length - EDGE, y + MATTRESS_BELOW_CHIN).MadeOf(Grounds.Carpet);
        }
    }
}
