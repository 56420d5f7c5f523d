namespace Content;

/// <summary>
/// Makes furniture hand out toys: either as many copies of a <see cref="Toy.Template"/> as a child likes, or the toys that the furniture
/// holds from the beginning.
/// </summary>
public static class Supplies
{
    internal const float COPY_LIFETIME_SECONDS = 600; // then a copy vanishes again

    private const float MIN_SECONDS_BETWEEN_COPIES = 0.25f;
    private const float REFILL_SECONDS = 2; // from one toy to the next on a spot that refills itself
    private const float REACH_ABOVE_JAR = 50; // pixels above a jar in which a toy may be let go to fall into it

    extension(Piece furniture)
    {
        /// <summary>Puts a new toy into the finger at each press. If there are several templates, one is chosen by chance.</summary>
        /// <returns>The moment of the press.</returns>
        public Moment Dispenses(params Asset<GameObject>[] templates)
        {
            Moment pressed = furniture.Pressed();
            return pressed.Does(furniture.AddSpawnerIntoFinger(templates).SpawnItem);
        }

        /// <summary>
        /// Puts a new toy into a finger that pulls at this piece. This is for something that does something else at a mere touch.
        /// </summary>
        /// <returns>The moment at which a toy is taken.</returns>
        public Moment DispensesWhenPulled(params Asset<GameObject>[] templates)
        {
            SimpleSpawner spawner = furniture.AddSpawnerIntoFinger(templates);
            ActionConditions check = furniture.Add<ActionConditions>();
            FlagQuestion isPulled = When.Member((Clickable it) => it.IsPulled).OfSource;
            check.If(isPulled.Yes, spawner.SpawnItem);
            Clickable clickable = furniture.KeepsRoomFromSliding().Clickable;
            furniture.When(clickable.pointerHold).Does(check.Execute); // in every frame in which a finger is on the piece
            return furniture.When(spawner.ItemSpawned);
        }

        /// <summary>
        /// Lets a finger pull an animal out of the furniture, as a toy. The furniture is without its animal until the toy has vanished.
        /// </summary>
        /// <param name="toy">The template of the toy.</param>
        /// <param name="seen">The picture of the animal, if this piece is only its house.</param>
        /// <returns>This piece.</returns>
        public Piece CanBePulledOut(Asset<GameObject> toy, Piece? seen = null)
        {
            seen ??= furniture;

            // The switch is beside the animal, and not on it: nothing that is hidden can count the seconds until it is shown again.
            Piece house = Piece.Wrap(seen.Transform.Parent!.GameObject);
            Switch isAway = house.AddPivot("Away").AddSwitch().Hides(seen);
            isAway.TurnsOffAfter(COPY_LIFETIME_SECONDS);
            Moment taken = furniture.DispensesWhenPulled(toy);

            // Before the animal is hidden, it drops its hat and whatever else it wears. These would be hidden as well.
            foreach (Socket worn in seen.Transform.GetComponentsBelow<Socket>(includeInactive: true))
                taken.Event.WireCall(() => worn.TryToRemoveAll(drop: true, supressWarnings: true));
            taken.TurnsOn(isAway);
            return furniture;
        }

        /// <summary>
        /// Adds a point from which a new toy falls whenever the returned spawner is called: <c>Does(outlet.SpawnItem)</c>.
        /// </summary>
        public SimpleSpawner AddOutlet(float x, float y, params Asset<GameObject>[] templates)
        {
            SimpleSpawner outlet = WithTemplates(furniture.Add<SimpleSpawner>(), templates);
            outlet.spawnTransform = furniture.AddGroup("Outlet", x, y).Transform;
            outlet.spawnTimeLimit = 0;
            return outlet;
        }

        /// <summary>
        /// Adds a spot where a new toy appears soon after the last one was taken, unless the room is full of them already. The position is
        /// that of the toy's foot.
        /// </summary>
        public ConstantSimpleSpawner AddRefillingSpot(float x, float y, params Asset<GameObject>[] templates)
        {
            Piece place = furniture.AddGroup("Refill", x, y);
            ConstantSimpleSpawner spawner = WithTemplates(place.Add<ConstantSimpleSpawner>(), templates);
            spawner.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn; // whenever the spot is empty
            spawner.spawnTimeLimit = REFILL_SECONDS;
            spawner.spawnTransform = place.Transform;
            spawner.spawnAtStart = true;
            spawner.beginFallAfter = false; // the toy stays on its spot
            spawner.doNotDestroy = true; // no lifetime is needed: the spawner makes no more toys than fit into the room
            float footY = templates[0].Value.GetRequiredComponent<Draggable>().GetLowestPoint;
            spawner.offset = new Vector2(0, -footY);
            return spawner;
        }

        /// <summary>Adds a jar that hands out one toy at each press until it is empty, and takes them back.</summary>
        /// <param name="tag">The tag of the toys that fit into the jar.</param>
        /// <param name="make">Makes the toy at this index.</param>
        /// <param name="looks">Pictures of the jar from full to empty. There may be fewer pictures than toys.</param>
        /// <returns>The inside of the jar.</returns>
        public Holder AddJar(string name, float x, float y, SocketTag? tag, int count, Func<int, Toy> make, params Picture[] looks)
        {
            Piece jar = furniture.AddGroup(name, x, y);
            Piece glass = jar.Put(looks[0]);
            jar.Pressed().Wobbles(glass).Sounds(Sounds.Tap.Rattle);
            Holder inside = jar.AddInsideOfJar(tag).Capacity(count);
            for (int i = 0; i < count; i++) inside.AddToy(make(i));

            // The animation has one frame for each number of toys that were taken, from none to all. Several numbers may share a picture.
            int emptyLook = looks.Length - 1;
            jar.AddStepAnimation(glass, [.. Enumerable.Range(0, count + 1).Select(taken => looks[taken * emptyLook / count])]);

            SocketCustomDisplay display = jar.Add<SocketCustomDisplay>(); // finds the animation by itself
            display.socket = inside.Socket;
            display.refillWhenAllDestroyed = false; // a toy that is put back can be taken out again at once
            display.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
            return inside;
        }

        /// <summary>Adds a holder in the middle of a jar. Toys may be let go on the jar and a little above it.</summary>
        private Holder AddInsideOfJar(SocketTag? tag)
        {
            Rect jar = furniture.Outline;
            Piece middle = furniture.AddGroup("Inside", Board.Pixels(jar.Center.X), -Board.Pixels(jar.Center.Y));
            var zoneSize = new Vector2(jar.Width, jar.Height + Board.Units(REACH_ABOVE_JAR));
            var zone = new Rect(jar.Min - jar.Center, zoneSize); // from the middle
            return new Holder(middle, zone, tag);
        }

        /// <summary>Adds a holder that shows one of its toys at a time, in the order in which they came into it.</summary>
        /// <param name="seconds">How long it takes until the next toy is shown after one was taken.</param>
        public Holder AddQueue(float x, float y, SocketTag? tag, float seconds = 3, float width = 110)
        {
            Piece place = furniture.AddGroup("Queue", x, y);
            var queue = new Holder(place, Board.Box(0, 0, width, height: 130), place.Add<SocketQueueDisplay>, tag);
            var socket = (SocketQueueDisplay)queue.Socket;
            socket.nextItemDelay = seconds;
            socket.type = SocketQueueDisplay.QueueType.FIFO;
            return queue.Capacity(SocketBase.UNLIMITED);
        }

        private SimpleSpawner AddSpawnerIntoFinger(Asset<GameObject>[] templates)
        {
            SimpleSpawner spawner = WithTemplates(furniture.Add<SimpleSpawner>(), templates);
            spawner.generateInPointer = true;
            spawner.spawnTimeLimit = MIN_SECONDS_BETWEEN_COPIES;
            spawner.spawnAudio = Sounds.Tap.Pop;
            return spawner;
        }
    }

    private static T WithTemplates<T>(T spawner, Asset<GameObject>[] templates) where T : SimpleSpawner
    {
        spawner.items = [.. templates.Select(template => template.Value)];
        spawner.destroyAfterSeconds = COPY_LIFETIME_SECONDS;
        return spawner;
    }
}
