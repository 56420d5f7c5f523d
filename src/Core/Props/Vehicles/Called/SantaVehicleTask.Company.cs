namespace Framework.Extensions;

// Those who come with the sleigh: the rider, the reindeer, and the toys in the bag.
public sealed partial class SantaVehicleTask
{
    // What the reindeer do. The texts are the triggers of their animator.
    private const string RUN = "Run";
    private const string FLOAT = "Float";
    private const string IDLE = "Idle1";
    private const string FIDGET = "Idle2";
    private const string REAR_UP = "Idle3";

    private const string TOY = "toy"; // the names of the bag's own toys contain this
    private const float REAR_UP_VOLUME = 0.5f;
    private const int REARING_REINDEER = 1; // the index of the only reindeer that rears up

    private readonly HashSet<SocketHandlerBase> _ownToys = []; // came with the bag, and leave with it
    private string _lastTrigger = ""; // of the reindeer

    /// <summary>Fetches the rider and puts them into the sleigh. If somebody sits there already, this only logs a warning.</summary>
    /// <param name="disableAllElements">Whether fingers can't take the rider out.</param>
    public void AddCharacterToSocket(bool disableAllElements)
    {
        bool isSeatFree = characterSocket.Count == 0;
        if (isSeatFree && Fetching.Find(Street, characterTag) is { } rider)
        {
            bool isSeated = TryToSeat(rider, characterSocket, disableAllElements);
            if (isSeated) return;
        }
        Debug.LogWarning($"Simple vehicle can not load character {characterTag.OrNone()?.Name}", this);
    }

    /// <summary>Changes the face of the rider, but not that of somebody else in their seat.</summary>
    /// <param name="index">The index of the emotion.</param>
    public void ChangeSantaEmotion(int index)
    {
        if (characterSocket.ElementAt(0) is not { } rider || rider.GetComponent<Shareable>()?.shareableTag != characterTag) return;
        rider.GetComponentBelow<CharacterFace>()?.ChangeEmotion(index, silent: false);
    }

    /// <summary>Starts a movement of the reindeer.</summary>
    /// <param name="trigger">One of the triggers above, such as <see cref="RUN"/>.</param>
    /// <param name="randomReindeer">Whether only one of them moves: a random one, but for <see cref="REAR_UP"/> always the same.</param>
    public void AnimationController(string trigger, bool randomReindeer)
    {
        _lastTrigger = trigger;
        bool isInFlight = trigger is RUN or FLOAT;
        if (isInFlight) CancelCalls(nameof(RandomIdleAnimation));
        if (trigger == REAR_UP) PlaySound(idle3AnimationSound, REAR_UP_VOLUME);
        if (randomReindeer) MoveOneReindeer(trigger);
        else MoveAllReindeer(trigger);
    }

    /// <summary>Lets the reindeer stand, and move from time to time.</summary>
    public void StartIdleAnimation()
    {
        AnimationController(IDLE, randomReindeer: false);
        CancelCalls(nameof(RandomIdleAnimation));
        CallRepeatedly(nameof(RandomIdleAnimation), randomIdleAnimationInterval, randomIdleAnimationInterval);
    }

    /// <summary>Makes one of the waiting reindeer move.</summary>
    public void RandomIdleAnimation()
    {
        string trigger = Chance.Range(0, 2) == 0 ? FIDGET : REAR_UP;
        AnimationController(trigger, randomReindeer: true);
    }

    /// <summary>Makes the reindeer run near the ground, and float higher up. This is called repeatedly during a flight.</summary>
    public void CheckHeightProgress()
    {
        string trigger = Transform.LocalPosition.Y > changeRunAnimationHeight ? FLOAT : RUN;
        if (trigger != _lastTrigger) AnimationController(trigger, randomReindeer: false);
    }

    /// <summary>
    /// Sets whether the things that the child has put into the bag can tumble about. They lie still while the sleigh flies. The bag's own
    /// toys, which are known by their names, always can.
    /// </summary>
    public void SantaBagSocketChildrenRigidbodySimulated(bool simulated)
    {
        foreach (Rigidbody2D thing in bagSocket.GetComponentsBelow<Rigidbody2D>(includeInactive: true))
        {
            if (!thing.Name.Contains(TOY)) thing.IsSimulated = simulated;
        }
    }

    private void MoveOneReindeer(string trigger)
    {
        int index = trigger == REAR_UP ? REARING_REINDEER : Chance.Range(0, reindeerAnimators.Length);
        reindeerAnimators[index].SetTrigger(trigger);
    }

    private void MoveAllReindeer(string trigger)
    {
        foreach (Animator reindeer in reindeerAnimators) reindeer.SetTrigger(trigger);
    }

    /// <summary>
    /// Fills the bag with new toys. Toys that the child took out of it at an earlier visit belong to the street now. They are replaced only
    /// once they are gone from there.
    /// </summary>
    private void RefillBag()
    {
        if (FindFullBag() is { } fullBag)
        {
            HashSet<string> presentNames = [.. Scenes.FindComponents<Draggable>(includeInactive: true).Select(thing => thing.Name)];
            foreach (Draggable toy in fullBag.GetComponentsBelow<Draggable>(includeInactive: true))
            {
                if (!presentNames.Contains(toy.Name)) PutCopyIntoBag(toy);
            }
        }

        // After a load, the bag doesn't list its toys yet. So they are looked for among its parts.
        _ownToys.Clear();
        _ownToys.UnionWith(bagSocket.GetComponentsBelow<SocketHandlerBase>(includeInactive: true));
    }

    /// <summary>Finds the bag of the template from which the sleigh was made, which is never emptied.</summary>
    private Socket? FindFullBag()
    {
        GameObject? template = phoneSystemManager?.GetDataTasks().Find(task => task.taskId == TaskName)?.template;
        return template.OrNone()?.GetComponent<SantaVehicleTask>()?.bagSocket;
    }

    private void PutCopyIntoBag(Draggable toy)
    {
        Draggable copy = Clone(toy);
        copy.Name = toy.Name; // by this name, RefillBag knows at the next visit whether the toy is still in the street
        Scenes.Move(copy.GameObject, GameObject.Scene);
        copy.Transform.Position = bagSocket.Transform.Position;
        if (!bagSocket.TryToReceive(copy.GetComponent<SocketHandlerBase>(), setting: ReceivingSetting.DisableTweens))
            Destroy(copy.GameObject);
    }

    /// <summary>Drops the things that the child has put into the bag. They belong to the street, and are saved with it.</summary>
    private void ThrowOutStreetThings() => LetGo(bagSocket, bagSocket.Elements.Except(_ownToys));

    /// <summary>Makes people or things leave one of the sleigh's sockets, and puts them into the street.</summary>
    private void LetGo(Socket holder, IEnumerable<SocketHandlerBase> things)
    {
        foreach (SocketHandlerBase thing in things.ToList())
        {
            holder.TryToRemove(thing, drop: true, supressWarnings: true);
            bool isLoose = thing.Transform.Parent == null; // otherwise, something in the street has caught the thing
            if (isLoose) Scenes.Move(thing.GameObject, Street.SaveScene); // out of the sleigh's scene, which isn't saved
        }
    }
}
