namespace Quorrel.Generator;

/// <summary>Reads what a declaration says of a saved type.</summary>
internal static class MarkedTypes
{
    public static SavedType Describe(INamedTypeSymbol type)
    {
        SavedType outline = Outline(type) with { Problem = ObstacleOf(type) };
        return type.FindAttribute(Symbols.SAVED_BY)?.ConstructorArguments.FirstOrDefault().Value is INamedTypeSymbol author
            ? WrittenBy(author, outline)
            : outline with { Fields = SavedFields.Of(type) };
    }

    /// <summary>All but the fields.</summary>
    public static SavedType Outline(INamedTypeSymbol type) => new(TypeName.Of(type), KindOf(type), SourceSpot.Of(type))
    {
        HasCallbacks = type.AllInterfaces.Any(each => each.HasFullName(Symbols.CALLBACKS)),
        IsUninitialised = KindOf(type) == SavedKind.NestedRecord && PlainConstructorOf(type) is null,
        IsSealed = type.IsSealed,
        IsPublic = type.IsPublic(),
    };

    /// <summary>Gives a record the writer and reader that a class holds for it; they are known by their signatures.</summary>
    public static SavedType WrittenBy(INamedTypeSymbol author, SavedType type)
    {
        var methods = author.GetMembers().OfType<IMethodSymbol>()
            .Where(method => method is { IsStatic: true, Parameters.Length: 2 } && method.IsVisibleToGeneratedCode()).ToList();
        var record = type.Name.Full;
        var writer = methods.Find(each => each.Parameters[0].Type.HasFullName(record) && each.Parameters[1].Type.HasFullName(Symbols.WRITE_TREE));
        IMethodSymbol? reader = methods.Find(each => each.ReturnType.HasFullName(record) && each.Parameters[0].Type.HasFullName(Symbols.READ_TREE));
        if (writer is not null && reader is not null)
            return type with { HandWritten = new($"{author.ToCode()}.{writer.Name}", $"{author.ToCode()}.{reader.Name}") };

        var name = TypeName.SimpleName(record);
        return type with
        {
            Problem = $"is written by '{author.Name}', which must have two public or internal static methods: "
                + $"void ({name}, SerializationTree) and {name} (DeserializationTree, int end)",
        };
    }

    private static SavedKind KindOf(INamedTypeSymbol type)
    {
        if (type.IsValueType) return SavedKind.ValueRecord;
        if (type.IsOrDerivesFrom(Symbols.BEHAVIOUR)) return SavedKind.Component;
        return type.IsOrDerivesFrom(Symbols.OBJECT) ? SavedKind.Asset : SavedKind.NestedRecord;
    }

    private static IMethodSymbol? PlainConstructorOf(INamedTypeSymbol type) =>
        type.InstanceConstructors.FirstOrDefault(constructor => constructor.Parameters.IsEmpty);

    private static string? ObstacleOf(INamedTypeSymbol type)
    {
        if (type.IsAbstract || type.IsStatic || type.IsGenericType)
            return "is abstract or generic, so no object is of just this type. Mark the classes that derive from it instead";
        if (type.IsOrDerivesFrom(Symbols.OBJECT))
            return type.IsPublic() ? null : "must be public, and so must the types around it: only then has it a type id";
        if (!type.IsVisibleToGeneratedCode()) return "must be public or internal, and so must the types around it";
        return PlainConstructorOf(type)?.IsVisibleToGeneratedCode() == false ? "needs its parameterless constructor public or internal" : null;
    }
}
