using Framework.Extensions;

namespace Framework.Custom;

// Chooses tails, and puts them on people.
public partial class CorvelleManager
{
    /// <summary>Finds the tails for an age that nobody in the current room wears.</summary>
    public List<CharacterFishTail> GetUnusedTails(CharacterAge age)
    {
        if (corvelleManagerData == null) return [];
        HashSet<string> wornTails = [];
        if (_roomManager?.CurrentRoom is { } room)
        {
            foreach (CharacterController person in PeopleIn(room))
            {
                if (TailOf(person) is { } tail) wornTails.Add(tail.Name);
            }
        }
        return [.. corvelleManagerData.TailsFor(age).Where(tail => !wornTails.Contains(tail.Name))];
    }

    /// <param name="randomIfNotFound">Whether any tail will do if there is none of that name.</param>
    public CharacterFishTail? GetFishTaleByName(CharacterAge age, string? name, bool randomIfNotFound)
    {
        CharacterFishTail[] tails = corvelleManagerData.OrNone()?.TailsFor(age) ?? [];
        return Array.Find(tails, tail => tail.Name == name) ?? (randomIfNotFound ? AnyOf(tails) : null);
    }

    /// <param name="randomIfNotFound">Whether any tail will do if there is none at that index.</param>
    public CharacterFishTail? GetFishTaleByIndex(CharacterAge age, int index, bool randomIfNotFound)
    {
        CharacterFishTail[] tails = corvelleManagerData.OrNone()?.TailsFor(age) ?? [];
        return tails.ElementAtOrDefault(index) ?? (randomIfNotFound ? AnyOf(tails) : null);
    }

    /// <summary>Gives somebody the tail that they wore last, or any if they never had one.</summary>
    public void EquipTail(CharacterController? character)
    {
        if (character != null) EquipTail(character, usedFishTails.GetValueOrDefault(character.Name));
    }

    public void EquipTail(CharacterController character, string? name) =>
        EquipTail(character, GetFishTaleByName(character.age, name, randomIfNotFound: true));

    public void EquipTail(CharacterController character, int index) =>
        EquipTail(character, GetFishTaleByIndex(character.age, index, randomIfNotFound: true));

    /// <summary>Puts a copy of a tail on somebody, in place of the tail that they wear.</summary>
    public void EquipTail(CharacterController character, CharacterFishTail? template)
    {
        if (template == null)
        {
            Debug.LogWarning($"{GetType().FullName} Could not equip null fish tale on {character.Name}", this);
            return;
        }
        TailOf(character)?.UnequipAndDestroy();
        CharacterFishTail tail = Clone(template, parent: character.Transform.GetChild(0));
        tail.GameObject.Name = template.Name;
        usedFishTails[character.Name] = template.Name;
        tail.Init(this, _roomManager, character);
        if (!tail.Equiped) tail.EquipAndSetup(forced: false);
        if (!enableFishTails) tail.UnequipAndDestroy();
        if (_autoSave) Save();
    }

    private static CharacterFishTail? AnyOf(CharacterFishTail[] tails) =>
        tails.Length > 0 ? tails[Chance.Range(0, tails.Length)] : null;
}
