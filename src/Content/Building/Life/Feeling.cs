namespace Content;

/// <summary>How the faces of passers-by change.</summary>
public static class Feeling
{
    /// <summary>Whoever the event tells of pulls that face, if they have one.</summary>
    /// <param name="owner">Of what looks for it.</param>
    public static FrameworkEventTransform Feel(this FrameworkEventTransform told, CharacterEmotionType mood, Piece owner)
    {
        DynamicGetComponent face = owner.Add<DynamicGetComponent>();
        (face.serializableType, face.getComponentIn) =
            (typeof(CharacterFace), DynamicGetComponent.GetComponentInType.Children);
        told.WireCall(visitor => face.SetTarget(visitor))
            .WireCall(() => face.Supplied<CharacterFace>().ChangeEmotion(mood, false))
            .WireCall(() => face.SetTarget(face.Transform)); // no file may point into a person's
        return told;
    }
}
