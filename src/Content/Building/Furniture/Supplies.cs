namespace Content;

/// <summary>Furniture that hands things out: endless copies of a <see cref="Toy.Template"/>, or a stock of toys.</summary>
public static class Supplies
{
    internal const float COPIES_LAST = 600; // seconds

    private const float QUICKEST = 0.25f; // seconds
    private const float MOUTH_ABOVE = 50;

    extension(Piece furniture)
    {
        /// <summary>Each press puts a new one of these into the finger; gives that press.</summary>
        public Moment Dispenses(params Asset<GameObject>[] templates)
        {
            Moment pressed = furniture.Pressed();
            return pressed.Does(furniture.IntoTheFinger(templates).SpawnItem);
        }

        /// <summary>
        /// The same for what answers a touch in its own way: only a finger that pulls at it has one in hand; gives that moment. Said after
        /// its touches.
        /// </summary>
        public Moment DispensesWhenPulled(params Asset<GameObject>[] templates)
        {
            SimpleSpawner spawner = furniture.IntoTheFinger(templates);
            ActionConditions pull = furniture.Add<ActionConditions>();
            pull.AddCase(When.Member((Clickable it) => it.IsPulled).OfSource.Yes).executeEvents!.Wire(spawner.SpawnItem);
            furniture.When(furniture.KeepsTheFinger().Clickable.pointerHold).Does(pull.Execute);
            return furniture.When(spawner.ItemSpawned);
        }

        /// <summary>An animal comes along so with whoever pulls at it, as this toy. Its place is empty for as long as that lasts.</summary>
        /// <param name="seen">What is seen of it, if it is touched by its house.</param>
        public Piece ComesAlong(Asset<GameObject> toy, Piece? seen = null)
        {
            seen ??= furniture;
            Switch away = Piece.Of(seen.Transform.Parent!.GameObject).Joint("Away").Switch().Hides(seen);
            away.Lasts(COPIES_LAST);
            Moment taken = furniture.DispensesWhenPulled(toy);
            foreach (Socket worn in seen.Transform.GetComponentsBelow<Socket>(includeInactive: true))
                taken.Event.WireCall(() => worn.TryToRemoveAll(drop: true, supressErrors: true)); // or its hat would be away, too
            taken.TurnsOn(away);
            return furniture;
        }

        private SimpleSpawner IntoTheFinger(Asset<GameObject>[] templates)
        {
            SimpleSpawner spawner = Stocked(furniture.Add<SimpleSpawner>(), templates);
            spawner.generateInPointer = true;
            spawner.spawnTimeLimit = QUICKEST;
            spawner.spawnAudio = Sounds.Tap.Pop;
            return spawner;
        }

        /// <summary>Adds a point from which a new one of these falls whenever it is told to.</summary>
        public SimpleSpawner Outlet(float x, float y, params Asset<GameObject>[] templates)
        {
            SimpleSpawner outlet = Stocked(furniture.Add<SimpleSpawner>(), templates);
            outlet.spawnTransform = furniture.Thing("Outlet", x, y).Transform;
            outlet.spawnTimeLimit = 0;
            return outlet;
        }

        /// <summary>
        /// Adds a place where one of these stands with its foot, and a new one soon after it was taken, unless a dozen are about.
        /// </summary>
        public ConstantSimpleSpawner Refills(float x, float y, params Asset<GameObject>[] templates)
        {
            Piece place = furniture.Thing("Refill", x, y);
            ConstantSimpleSpawner spawner = Stocked(place.Add<ConstantSimpleSpawner>(), templates);
            spawner.spawnOptions = ConstantSimpleSpawner.SpawnOptions.AutoSpawn;
            spawner.spawnTimeLimit = 2;
            spawner.spawnTransform = place.Transform;
            spawner.spawnAtStart = true;
            spawner.beginFallAfter = false;
            spawner.doNotDestroy = true;
            spawner.offset = new Vector2(0, -templates[0].Value.GetRequiredComponent<Draggable>().GetLowestPoint);
            return spawner;
        }

        /// <summary>Adds a jar that hands out one toy a press, looks emptier for it, and takes those of that tag back.</summary>
        /// <param name="looks">From full to empty.</param>
        public Holder Jar(string name, float x, float y, SocketTag? tag, int count, Func<int, Toy> make, params Picture[] looks)
        {
            Piece jar = furniture.Thing(name, x, y);
            Piece glass = jar.Put(looks[0]);
            jar.Pressed().Wobbles(glass).Sounds(Sounds.Tap.Rattle);
            Rect drawn = jar.Outline;
            var zone = new Rect(drawn.Min - drawn.Center, drawn.Size + new Vector2(0, Board.Units(MOUTH_ABOVE)));
            Piece middle = jar.Thing("Inside", Board.Pixels(drawn.Center.X), -Board.Pixels(drawn.Center.Y));
            Holder inside = new Holder(middle, zone, tag).For(count);
            for (int i = 0; i < count; i++) inside.Take(make(i));

            // A frame for each number of toys; only the last is the empty one.
            jar.FlipBook(glass, [.. Enumerable.Range(0, count + 1).Select(taken => looks[taken * (looks.Length - 1) / count])]);

            SocketCustomDisplay display = jar.Add<SocketCustomDisplay>();
            display.socket = inside.Socket;
            display.refillWhenAllDestroyed = false;
            display.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
            return inside;
        }

        /// <summary>Adds a place that shows one of its toys at a time, and the next so long after that one was taken.</summary>
        public Holder Queue(float x, float y, SocketTag? tag, float seconds = 3, float width = 110)
        {
            Piece place = furniture.Thing("Queue", x, y);
            var queue = new Holder(place, Board.Box(0, 0, width, 130), place.Add<SocketQueueDisplay>, tag);
            var display = (SocketQueueDisplay)queue.Socket;
            display.nextItemDelay = seconds;
            display.type = SocketQueueDisplay.QueueType.FIFO;
            return queue.For(SocketBase.UNLIMITED);
        }
    }

    private static T Stocked<T>(T spawner, Asset<GameObject>[] templates) where T : SimpleSpawner
    {
        spawner.items = [.. templates.Select(template => template.Value)];
        spawner.destroyAfterSeconds = COPIES_LAST;
        return spawner;
    }
}
