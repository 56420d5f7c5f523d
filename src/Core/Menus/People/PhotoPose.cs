using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// A person who poses for a photograph: they stand upright and far away from the room, where the child can't see them.
/// </summary>
/// <remarks>
/// The constructor moves the person away. In the next frame, all that hangs on them has followed, and the photograph can be taken, between
/// one call of <see cref="HoldStill"/> and one of <see cref="Undo"/>, which puts the person back as they were.
/// </remarks>
internal sealed class PhotoPose
{
    private static readonly Vector3 _outOfSight = new(-9999, -9999, 0);

    private readonly CharacterController _person;

    // How the person was before.
    private readonly Transform? _parent;
    private readonly int _siblingIndex;
    private readonly Vector3 _position;
    private readonly Vector3 _scale;
    private readonly Quaternion _rotation;
    private readonly bool _wasActive;
    private readonly CharacterState _bodyState;

    private readonly List<Draggable> _belongings; // all that the person wears and holds, and the person
    private readonly List<(SpriteRenderer Renderer, Color Lit)> _colors = []; // the colours that the room's light had made
    private (SpriteRenderer Eyes, Sprite Closed)? _blink; // null unless the person blinked

    /// <summary>Moves a person away from the room, and lets them pose.</summary>
    public PhotoPose(CharacterController person)
    {
        Transform place = person.Transform;
        _person = person;
        _wasActive = person.GameObject.IsActiveSelf;
        _bodyState = person.state;
        _parent = place.Parent;
        _siblingIndex = place.SiblingIndex;
        _position = place.LocalPosition;
        _rotation = place.LocalRotation;
        _scale = place.LocalScale;
        _belongings = person.GetComponentsBelow<Draggable>(includeInactive: true);

        place.SetParent(null);
        place.LocalPosition = _outOfSight;
        place.LocalRotation = Quaternion.Identity;
        place.LocalScale = Vector3.One;
        person.GameObject.IsActiveSelf = true;
        if (_bodyState != CharacterState.Standing) person.ChangeBodyState(CharacterState.Standing);
        person.SetHandsToDefault(); // MenuCharacterElement bends the arms again that were bent
        foreach (ContextMenu moodButtons in person.GetComponentsBelow<ContextMenu>(includeInactive: true))
            moodButtons.Close(flightSeconds: 0, force: true, silent: true);
    }

    /// <summary>
    /// Whether something is with a person who is posing. Then nothing in the room, such as a ball, should follow it. In the next frame,
    /// both are back in their place.
    /// </summary>
    public static bool IsAway(SceneObject part) => part.Transform.X < _outOfSight.X / 2; // no room reaches as far as that

    /// <summary>
    /// Gets the person ready right before the photograph: takes the room's light off them, lets their limbs hang still, and opens their
    /// eyes if they are blinking.
    /// </summary>
    public void HoldStill()
    {
        foreach (FlatLightReceiver receiver in _person.GetComponentsBelow<FlatLightReceiver>())
        {
            foreach ((SpriteRenderer renderer, Color unlit) in receiver.renderers.Zip(receiver.originals))
            {
                if (renderer == null) continue;
                _colors.Add((renderer, renderer.Color));
                renderer.Color = unlit;
            }
        }
        foreach (Limbs limbs in _person.GetComponentsBelow<Limbs>()) limbs.SetToDefaults(capturePose: true);
        OpenEyes();
    }

    /// <summary>Puts the person back to where they were, with all that they wear and hold.</summary>
    public void Undo()
    {
        Transform place = _person.Transform;

        // The position comes before the parent, because a surface sorts people by where they stand as they come to it.
        place.LocalPosition = _position;
        place.LocalRotation = _rotation;
        place.LocalScale = _scale;
        if (_parent != null)
        {
            place.SetParent(_parent, keepWorld: false);
            place.SiblingIndex = _siblingIndex;

            // A surface draws a newcomer before all others, and doesn't notice that the person now has their former place again.
            _parent.GetComponent<PlacementCollider>()?.UpdateOrder();
        }
        if (_bodyState != CharacterState.Standing) _person.ChangeBodyState(_bodyState);
        _person.GameObject.IsActiveSelf = _wasActive;

        foreach (Draggable thing in _belongings)
        {
            bool hasComeOff = thing != null && !thing.Transform.IsChildOf(place); // never true for the person
            if (hasComeOff) BringBack(thing!);
        }

        if (_blink is { } blink) blink.Eyes.Sprite = blink.Closed;

        // Backwards, because a renderer with two light receivers is listed twice. It had its true colour the first time.
        foreach ((SpriteRenderer renderer, Color lit) in _colors.AsEnumerable().Reverse()) renderer.Color = lit;
    }

    private void OpenEyes()
    {
        if (_person.GetComponentBelow<CharacterFace>()?.visualData is not { eyes: { } eyes, eyesClose: { } closed } face) return;
        if (eyes.Sprite != closed) return;
        _blink = (eyes, closed);
        eyes.Sprite = face.eyesOpen;
    }

    /// <summary>
    /// Drops a garment beside the person if it lies where they posed. It came off there because they were given another one right before.
    /// </summary>
    private void BringBack(Draggable garment)
    {
        if (garment.Transform.Parent != null || !IsAway(garment)) return;
        Transform near = _person.GameObject.IsActiveInHierarchy ? _person.Transform : Camera.Main!.Transform;
        garment.Transform.PositionXY = near.PositionXY;
        garment.BeginFall();
    }
}
