using Framework.Extensions;

namespace Framework.Custom;

// Choosing a tail, and putting it on.
public partial class CorvelleManager
{
    /// <summary>The tails that nobody in this room wears just now.</summary>
    public List<CharacterFishTail> GetUnusedTails(CharacterAge age)
    {
        if (corvelleManagerData == null) return [];
        HashSet<string> worn = _roomManager?.CurrentRoom is not { } room ? [] :
            [.. PeopleIn(room).Select(character => TailOf(character)?.Name).OfType<string>()];
        return [.. corvelleManagerData.TailsFor(age).Where(tail => !worn.Contains(tail.Name))];
    }

    public CharacterFishTail? GetFishTaleByName(CharacterAge age, string? name, bool randomIfNotFound)
    {
        CharacterFishTail[] tails = corvelleManagerData.OrNone()?.TailsFor(age) ?? [];
        return Array.Find(tails, tail => tail.Name == name) ?? (randomIfNotFound ? AnyOf(tails) : null);
    }

    public CharacterFishTail? GetFishTaleByIndex(CharacterAge age, int index, bool randomIfNotFound)
    {
        CharacterFishTail[] tails = corvelleManagerData.OrNone()?.TailsFor(age) ?? [];
        return tails.ElementAtOrDefault(index) ?? (randomIfNotFound ? AnyOf(tails) : null);
    }

    /// <summary>Gives somebody the tail that is theirs, or any.</summary>
    public void EquipTail(CharacterController? character)
    {
        if (character != null) EquipTail(character, usedFishTails.GetValueOrDefault(character.Name));
    }

    public void EquipTail(CharacterController character, string? name) =>
        EquipTail(character, GetFishTaleByName(character.age, name, randomIfNotFound: true));

    public void EquipTail(CharacterController character, int index) =>
        EquipTail(character, GetFishTaleByIndex(character.age, index, randomIfNotFound: true));

    /// <summary>Puts a copy of that tail on somebody, in place of their last one.</summary>
    public void EquipTail(CharacterController character, CharacterFishTail? template)
    {
        if (template == null)
        {
            Debug.LogWarning($"{GetType().FullName} Could not equip null fish tale on {character.Name}", this);
            return;
        }
        TailOf(character)?.UnequipAndDestroy();
        CharacterFishTail tail = Clone(template, character.Transform.GetChild(0));
        tail.GameObject.Name = usedFishTails[character.Name] = template.Name;
        tail.Init(this, _roomManager, character);
        if (!tail.Equiped) tail.EquipAndSetup(forced: false);
        if (!enableFishTails) tail.UnequipAndDestroy();
        if (_autoSave) Save();
    }

    private static CharacterFishTail? AnyOf(CharacterFishTail[] tails) =>
        tails.Length > 0 ? tails[Chance.Range(0, tails.Length)] : null;
}
