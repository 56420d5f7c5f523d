namespace Framework.Extensions;

/// <summary>What magic does to a person for some seconds. <see cref="SpecialSeeds"/> casts it.</summary>
/// <param name="person">The enchanted person.</param>
internal abstract class Spell(CharacterController person)
{
    protected CharacterController Person { get; } = person;

    protected Draggable Body { get; } = person.GetRequiredComponent<Draggable>();

    /// <summary>The part of the person that has all their pictures.</summary>
    protected Transform Picture { get; } = person.Transform.GetChild(0);

    /// <summary>Changes the person bit by bit. At its end, or earlier, <see cref="SpecialSeeds"/> calls <see cref="Undo"/>.</summary>
    public abstract IEnumerator IE_Run();

    /// <summary>Changes the person back at once. This is called only after <see cref="IE_Run"/> has begun.</summary>
    public abstract void Undo();
}
