namespace Framework.Extensions;

// The fruits of a plant. When a child picks one, another grows there a while later.
public partial class SeedPlant
{
    private readonly Dictionary<Draggable, Action> _stopListeningToFruit = []; // for each fruit that hangs on the plant

    /// <summary>The object below which the fruits hang.</summary>
    private Transform FruitParent => Transform.GetChild(0);

    /// <summary>Lets several fruits grow.</summary>
    /// <param name="setups">How each of them hangs.</param>
    public virtual void CreateFruits(IReadOnlyList<SeedBase.FruitSetup> setups)
    {
        foreach (SeedBase.FruitSetup setup in setups) CreateFruit(setup);
    }

    /// <summary>Lets a fruit grow, if this plant bears any.</summary>
    public virtual void CreateFruit(SeedBase.FruitSetup setup)
    {
        if (fruit == null) return;

        // If the template is still in a socket, each copy would count as being in that socket, too.
        fruit.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);

        // The copy has to hang there from the start, since it then notes where it belongs.
        Vector3 position = FruitParent.ToWorld(setup.fruitPosition.WithZ(0));
        GameObject copy = Clone(fruit, position, FruitParent.Rotation, FruitParent);
        copy.Transform.LocalAngle = setup.fruitRotation;
        copy.Transform.LocalScale = setup.fruitMaxScale.WithZ(0);
        copy.GetComponent<Rigidbody2D>()?.IsSimulated = true;
        if (copy.GetComponent(out Draggable? hanging))
        {
            hanging.ignoreGravity = true;
            hanging.destroyForever = true;
            ListenToFruit(hanging);
        }
        else
        {
            Debug.LogWarning($"{GetType().Name} no draggable on fruit from plant: {Name}", this);
        }
        copy.IsActiveSelf = true;
        EventPair.Raise(OnFruitCreated, FruitCreated);
    }

    /// <summary>
    /// Lets one fruit grow again: the one that was picked last. This is called once for each picked fruit, so in the end all have grown
    /// again.
    /// </summary>
    public virtual void CreateFruitInvoke()
    {
        if (queuedPositions.Count == 0) return;
        SeedBase.FruitSetup last = queuedPositions[^1];
        queuedPositions.RemoveAt(queuedPositions.Count - 1);
        CreateFruit(last);
    }

    /// <summary>Destroys all fruits that hang on the plant, and forgets those that were to grow again.</summary>
    private void DestroyFruits()
    {
        foreach (Draggable hanging in FruitParent.GetComponentsBelow<Draggable>(includeInactive: true))
        {
            ForgetFruit(hanging);
            DestroyNow(hanging.GameObject);
        }
        queuedPositions.Clear();
    }

    private void ListenToFruit(Draggable hanging)
    {
        if (_stopListeningToFruit.ContainsKey(hanging)) return;

        // How the fruit hangs is noted when a finger comes down. Once the fruit moves, it is too late for that.
        var setup = new SeedBase.FruitSetup();
        void NoteSetup(DownInputData press) => setup = SeedBase.FruitSetup.Of(hanging.Transform);
        void Pick(DragInputData drag) => Fruit_OnPicked(hanging, setup);
        hanging.onPointerDown += NoteSetup;
        hanging.onPointerMoved += Pick;

        // ForgetFruit calls this when the fruit is picked, and otherwise it is called when the plant is destroyed.
        _stopListeningToFruit[hanging] = WhenGone(() =>
        {
            hanging.onPointerDown -= NoteSetup;
            hanging.onPointerMoved -= Pick;
        });
    }

    private void ForgetFruit(Draggable hanging)
    {
        if (_stopListeningToFruit.Remove(hanging, out Action? stopListening)) stopListening();
    }

    /// <summary>Lets a fruit fall that a finger pulls off, and plans the next one in its place.</summary>
    private void Fruit_OnPicked(Draggable picked, SeedBase.FruitSetup setup)
    {
        ForgetFruit(picked);
        picked.ignoreGravity = false;
        picked.GetComponent<Seed>()?.RemoveDestroyListener();
        queuedPositions.Add(setup);
        CallLater(nameof(CreateFruitInvoke), generateItemsInterval);
        EventPair.Raise(OnFruitRemoved, FruitRemoved);
    }
}
