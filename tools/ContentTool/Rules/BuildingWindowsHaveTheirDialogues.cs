/*
 * Checks that the root of each building window carries the dialogue its name calls for. Faults
 * goes through the blueprints with the common prefix, cuts the prefix off and lets DialogueOf
 * choose the type from the rest, so "UI/popup_info_damaged" is looked up as "damaged".
 */
using Engine;
using Tormelin;

namespace ContentTool;

/// <summary>A building's window carries a dialogue that takes the offers of the kind of popup as which it is opened.</summary>
internal sealed class BuildingWindowsHaveTheirDialogues : IContentRule
{
    private const string Prefix = "UI/popup_info_";

    /// <summary>Named like them, but the well is no building.</summary>
    private const string Well = Prefix + "fortune_wheel";

    public IEnumerable<string> Faults(string folder)
    {
        GameComponents.Register();
        // A dialogue derived from the needed type passes. A root without any dialogue is reported,
        // since null is an instance of nothing.
        return
        [
            .. from alias in Assets.Aliases<SceneObject>()
               where alias.StartsWith(Prefix, StringComparison.Ordinal) && alias != Well
               let needed = DialogueOf(alias[Prefix.Length..])
               where !needed.IsInstanceOfType(Assets.Get<SceneObject>(alias).Get<DialogueTileObjectBase>())
               select $"{alias}: its root needs a {needed.Name}",
        ];
    }

    /// <summary>
    /// The arms are tried in order, and names without an arm need the production dialogue. A new
    /// kind of window that is not for production therefore needs its own arm.
    /// </summary>
    private static Type DialogueOf(string window) => window switch
    {
        "damaged" => typeof(DialogueTileObjectWaitForRepair),
        "plant_patch_overview" => typeof(DialoguePlantPatchOverview),
        "birdcage_overview" => typeof(DialogueTileObjectBirdcageOverview),
        "crafting_idle" or "crafting_idle_advanced" => typeof(DialogueTileObjectIdleCrafting),
        "upgrade_small" or "upgrade_small_advanced" => typeof(DialogueTileObjectGeneral),
        _ when window is "destructing" or "repairing" || window.Contains("construction", StringComparison.Ordinal) =>
            typeof(DialogueTileObjectPending),
        _ => typeof(DialogueTileObjectProduction),
    };
}
