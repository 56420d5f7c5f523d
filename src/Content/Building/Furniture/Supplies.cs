namespace Content;

/// <summary>
/// Makes furniture hand out toys: either as many copies of a <see cref="Toy.Template"/> as a child likes, or the toys that the furniture
/// holds from the beginning.
/// </summary>
public static class Supplies
{
    internal const float COPIES_LAST = 600; // seconds after which a copy vanishes again

    private const float SHORTEST_INTERVAL = 0.25f; // seconds from one copy to the next
    private const float JAR_OPENING = 50; // pixels above a jar in which a toy may be let go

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
        /// Puts a new toy into a finger that pulls at this piece. This is for something that does something else at a mere touch. Add that
        /// first.
        /// </summary>
        /// <returns>The moment at which a toy is taken.</returns>
        public Moment DispensesWhenPulled(params Asset<GameObject>[] templates)
        {
            SimpleSpawner spawner = furniture.AddSpawnerIntoFinger(templates);
            ActionConditions pull = furniture.Add<ActionConditions>();
            pull.If(When.Member((Clickable it) => it.IsPulled).OfSource.Yes, spawner.SpawnItem);
            furniture.When(furniture.KeepsRoomFromSliding().Clickable.pointerHold).Does(pull.Execute);
            return furniture.When(spawner.ItemSpawned);
        }

        /// <summary>
        /// Lets a finger pull an animal out of the furniture, as a toy. The animal is missing there until the toy has vanished.
        /// </summary>
        /// <param name="seen">The animal, if this piece is only its house.</param>
        public Piece CanBePulledOut(Asset<GameObject> toy, Piece? seen = null)
        {
            seen ??= furniture;
            Switch away = Piece.Wrap(seen.Transform.Parent!.GameObject).AddPivot("Away").AddSwitch().Hides(seen);
            away.TurnsOffAfter(COPIES_LAST);
            Moment taken = furniture.DispensesWhenPulled(toy);

            // First, it drops its hat and whatever else it wears, which would be hidden together with it.
            foreach (Socket worn in seen.Transform.GetComponentsBelow<Socket>(includeInactive: true))
                taken.Event.WireCall(() => worn.TryToRemoveAll(drop: true, supressWarnings: true));
            taken.TurnsOn(away);
            return furniture;
        }

        private SimpleSpawner AddSpawnerIntoFinger(Asset<GameObject>[] templates)
        {
            SimpleSpawner spawner = WithTemplates(furniture.Add<SimpleSpawner>(), templates);
            spawner.generateInPointer = true;
            spawner.spawnTimeLimit = SHORTEST_INTERVAL;
            spawner.spawnAudio = Sounds.Tap.Pop;
            return spawner;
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
        /// Adds a spot where a new toy appears soon after the last one was taken, unless a dozen of them are in the room already. The
        /// position is that of the toy's foot.
        /// </summary>
        public ConstantSimpleSpawner AddRefillingSpot(float x, float y, params Asset<GameObject>[] templates)
        {
            Piece place = furniture.AddGroup("Refill", x, y);
            ConstantSimpleSpawner spawner = WithTemplates(place.Add<ConstantSimpleSpawner>(), templates);
            spawner.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
            spawner.spawnTimeLimit = 2;
            spawner.spawnTransform = place.Transform;
            spawner.spawnAtStart = true;
            spawner.beginFallAfter = false;
            spawner.doNotDestroy = true;
            spawner.offset = new Vector2(0, -templates[0].Value.GetRequiredComponent<Draggable>().GetLowestPoint);
            return spawner;
        }

        /// <summary>Adds a jar that hands out one toy at each press until it is empty, and takes them back.</summary>
        /// <param name="tag">The tag of the toys that fit into the jar.</param>
        /// <param name="make">Makes the toy at this index.</param>
        /// <param name="looks">Pictures of the jar from full to empty. There may be fewer pictures than toys.</param>
        public Holder AddJar(string name, float x, float y, SocketTag? tag, int count, Func<int, Toy> make, params Picture[] looks)
        {
            Piece jar = furniture.AddGroup(name, x, y);
            Piece glass = jar.Put(looks[0]);
            jar.Pressed().Wobbles(glass).Sounds(Sounds.Tap.Rattle);
            Rect drawn = jar.Outline;
            var zone = new Rect(drawn.Min - drawn.Center, drawn.Size + new Vector2(0, Board.Units(JAR_OPENING)));
            Piece middle = jar.AddGroup("Inside", Board.Pixels(drawn.Center.X), -Board.Pixels(drawn.Center.Y));
            Holder inside = new Holder(middle, zone, tag).Capacity(count);
            for (int i = 0; i < count; i++) inside.AddToy(make(i));

            // The jar shows one picture for each number of toys that were taken, from none to all. Several numbers may share a picture.
            int emptyLook = looks.Length - 1;
            jar.AddStepAnimation(glass, [.. Enumerable.Range(0, count + 1).Select(taken => looks[taken * emptyLook / count])]);

            SocketCustomDisplay display = jar.Add<SocketCustomDisplay>();
            display.socket = inside.Socket;
            display.refillWhenAllDestroyed = false;
            display.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
            return inside;
        }

        /// <summary>Adds a holder that shows one of its toys at a time.</summary>
        /// <param name="seconds">How long it takes until the next toy is shown after one was taken.</param>
        public Holder AddQueue(float x, float y, SocketTag? tag, float seconds = 3, float width = 110)
        {
            Piece place = furniture.AddGroup("Queue", x, y);
            var queue = new Holder(place, Board.Box(0, 0, width, height: 130), place.Add<SocketQueueDisplay>, tag);
            var display = (SocketQueueDisplay)queue.Socket;
            display.nextItemDelay = seconds;
            display.type = SocketQueueDisplay.QueueType.FIFO;
            return queue.Capacity(SocketBase.UNLIMITED);
        }
    }

    private static T WithTemplates<T>(T spawner, Asset<GameObject>[] templates) where T : SimpleSpawner
    {
        spawner.items = [.. templates.Select(template => template.Value)];
        spawner.destroyAfterSeconds = COPIES_LAST;
        return spawner;
    }
}
