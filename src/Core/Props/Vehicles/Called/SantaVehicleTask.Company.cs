namespace Framework.Extensions;

// Who and what comes along: the rider, the toys, the reindeer.
public sealed partial class SantaVehicleTask
{
    private const string RUN = "Run";
    private const string FLOAT = "Float";
    private const string IDLE = "Idle1";
    private const string FIDGET = "Idle2";
    private const string REAR_UP = "Idle3";
    private const string TOY = "toy"; // in a toy's name: it may tumble about in flight
    private const float REAR_UP_VOLUME = 0.5f;

    private readonly HashSet<SocketHandlerBase> _ownToys = [];
    private string currentAnimation = "";

    public void AddCharacterToSocket(bool disableAllElements)
    {
        if (characterSocket.Count == 0 && Fetching.Find(Street, characterTag) is { } rider
            && TryToSeat(rider, characterSocket, disableAllElements)) return;
        Debug.LogWarning($"Simple vehicle can not load character {characterTag.OrNone()?.Name}", this);
    }

    public void ChangeSantaEmotion(int index)
    {
        if (characterSocket.ElementAt(0) is not { } rider || rider.GetComponent<Shareable>()?.shareableTag != characterTag) return;
        rider.GetComponentBelow<CharacterFace>()?.ChangeEmotion(index, silent: false);
    }

    /// <summary>Sends one reindeer into a new movement, or all.</summary>
    public void AnimationController(string trigger, bool randomReindeer)
    {
        currentAnimation = trigger;
        if (trigger is not (IDLE or FIDGET or REAR_UP)) CancelCalls(nameof(RandomIdleAnimation));
        if (trigger == REAR_UP) PlaySound(idle3AnimationSound, REAR_UP_VOLUME);
        if (!randomReindeer) Array.ForEach(reindeerAnimators, reindeer => reindeer.SetTrigger(trigger));
        else reindeerAnimators[trigger == REAR_UP ? 1 : Chance.Range(0, reindeerAnimators.Length)].SetTrigger(trigger);
    }

    public void StartIdleAnimation()
    {
        AnimationController(IDLE, randomReindeer: false);
        CancelCalls(nameof(RandomIdleAnimation));
        CallRepeatedly(nameof(RandomIdleAnimation), randomIdleAnimationInterval, randomIdleAnimationInterval);
    }

    public void RandomIdleAnimation() => AnimationController(Chance.Range(0, 2) == 0 ? FIDGET : REAR_UP, randomReindeer: true);

    public void CheckHeightProgress()
    {
        string trigger = Transform.LocalPosition.Y > changeRunAnimationHeight ? FLOAT : RUN;
        if (trigger != currentAnimation) AnimationController(trigger, randomReindeer: false);
    }

    /// <summary>Whatever else lies in the bag rests in flight.</summary>
    public void SantaBagSocketChildrenRigidbodySimulated(bool simulated)
    {
        foreach (Rigidbody2D thing in bagSocket.GetComponentsBelow<Rigidbody2D>(includeInactive: true))
        {
            if (!thing.Name.Contains(TOY)) thing.IsSimulated = simulated;
        }
    }

    // A toy that the child took belongs to the street from then on; the next visit brings another, once that one is gone.
    private void RefillBag()
    {
        if (phoneSystemManager?.GetDataTasks().Find(task => task.taskId == TaskName)?.template.OrNone()
                ?.GetComponent<SantaVehicleTask>()?.bagSocket is { } full && full != bagSocket)
        {
            HashSet<string> present = [.. Scenes.FindComponents<Draggable>(includeInactive: true).Select(thing => thing.Name)];
            foreach (Draggable toy in full.GetComponentsBelow<Draggable>(includeInactive: true))
            {
                if (present.Contains(toy.Name)) continue;
                Draggable copy = Clone(toy);
                copy.Name = toy.Name;
                Scenes.Move(copy.GameObject, GameObject.Scene);
                copy.Transform.Position = bagSocket.Transform.Position;
                if (!bagSocket.TryToReceive(copy.GetComponent<SocketHandlerBase>(), setting: ReceivingSetting.DisableTweens))
                    Destroy(copy.GameObject);
            }
        }
        _ownToys.Clear();
        // Just loaded, the bag doesn't count them as its own yet.
        _ownToys.UnionWith(bagSocket.GetComponentsBelow<SocketHandlerBase>(includeInactive: true));
    }

    // What the child put into the bag stays in the street, which alone is saved with it.
    private void ThrowOutStreetThings() => LetGo(bagSocket, bagSocket.Elements.Except(_ownToys));

    private void LetGo(Socket holder, IEnumerable<SocketHandlerBase> things)
    {
        foreach (SocketHandlerBase thing in things.ToList())
        {
            holder.TryToRemove(thing, drop: true, supressWarnings: true);
            if (thing.Transform.Parent == null) Scenes.Move(thing.GameObject, Street.SaveScene); // the sleigh's own is never saved
        }
    }
}
