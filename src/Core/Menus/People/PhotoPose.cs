using Framework.Extensions;

namespace Framework.UI;

/// <summary>Stands a person upright and far out of sight for a photograph, and remembers how to put them back.</summary>
internal sealed class PhotoPose
{
    private static readonly Vector3 _outOfSight = new(-9999, -9999, 0);

    private readonly CharacterController _person;
    private readonly Transform? _characterOriginalParent;
    private readonly int _siblingIndex;
    private readonly Vector3 _characterOriginalPosition;
    private readonly Vector3 _characterScale;
    private readonly Quaternion _characterOriginalRotation;
    private readonly bool _characterActive;
    private readonly CharacterState _characterOriginalState;
    private readonly List<Draggable> _worn;
    private readonly List<(SpriteRenderer Renderer, Color Lit)> _colors = [];
    private (SpriteRenderer Eyes, Sprite Closed)? _blink;

    public PhotoPose(CharacterController person)
    {
        Transform place = person.Transform;
        _person = person;
        _characterActive = person.GameObject.IsActiveSelf;
        _characterOriginalState = person.state;
        _characterOriginalParent = place.Parent;
        _siblingIndex = place.SiblingIndex;
        _characterOriginalPosition = place.LocalPosition;
        _characterOriginalRotation = place.LocalRotation;
        _characterScale = place.LocalScale;

        _worn = person.GetComponentsBelow<Draggable>(includeInactive: true);
        place.SetParent(null);
        place.LocalPosition = _outOfSight;
        place.LocalRotation = Quaternion.Identity;
        place.LocalScale = Vector3.One;
        person.GameObject.IsActiveSelf = true;
        if (_characterOriginalState != CharacterState.Standing) person.ChangeBodyState(CharacterState.Standing);
        person.SetHandsToDefault();
        foreach (ContextMenu ring in person.GetComponentsBelow<ContextMenu>(includeInactive: true))
            ring.Close(0, force: true, silent: true);
    }

    /// <summary>Whether it is with somebody who poses. In the next frame they are back in their place.</summary>
    public static bool IsAway(SceneObject part) => part.Transform.X < _outOfSight.X / 2;

    /// <summary>The last moment before the photograph: no light of the room, no swinging limb, no blink.</summary>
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

        if (_person.GetComponentBelow<CharacterFace>()?.visualData is not { eyes: { } eyes, eyesClose: { } closed } face) return;
        if (eyes.Sprite != closed) return;
        _blink = (eyes, closed);
        eyes.Sprite = face.eyesOpen;
    }

    public void Undo()
    {
        Transform place = _person.Transform;

        // In its place first: a surface sorts whoever comes to it by where they stand.
        place.LocalPosition = _characterOriginalPosition;
        place.LocalRotation = _characterOriginalRotation;
        place.LocalScale = _characterScale;
        if (_characterOriginalParent != null)
        {
            place.SetParent(_characterOriginalParent, keepWorld: false);
            place.SiblingIndex = _siblingIndex;
            _characterOriginalParent.GetComponent<PlacementCollider>()?.UpdateOrder(); // it took them for the latest
        }
        if (_characterOriginalState != CharacterState.Standing) _person.ChangeBodyState(_characterOriginalState);
        _person.GameObject.IsActiveSelf = _characterActive;

        foreach (Draggable worn in _worn.Where(worn => worn != null && !worn.Transform.IsChildOf(place))) BringBack(worn);

        if (_blink is { } blink) blink.Eyes.Sprite = blink.Closed;
        foreach ((SpriteRenderer renderer, Color lit) in _colors.AsEnumerable().Reverse()) renderer.Color = lit;
    }

    // It came off just then: another garment was given to the person in the moment before.
    private void BringBack(Draggable garment)
    {
        if (garment.Transform.Parent != null || !IsAway(garment)) return;
        Transform near = _person.GameObject.IsActiveInHierarchy ? _person.Transform : Camera.Main!.Transform;
        garment.Transform.PositionXY = near.PositionXY;
        garment.BeginFall();
    }
}
