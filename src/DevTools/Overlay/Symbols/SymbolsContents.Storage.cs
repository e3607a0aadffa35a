/*
 * Keeps the symbol presets of one slot machine in a single serialized file. Initialize puts the
 * result of LoadFromStorage into symbolsContentsInfo, which then serves as the working copy in
 * memory. PresetsOf takes from it the starting cells for a new content view, and SaveToStorage
 * changes one preset in it and writes the whole object back. Loading therefore has to come before
 * the first save, or the file would be replaced by one that holds just the new group.
 */
namespace SlotGame.DeveloperTools;

using System.Text;
using SlotGame.IO;

partial class SymbolsContents
{
    const string FILE_NAME_FORMAT = "syms_{0}.sav";

    SymbolsContentsInfo symbolsContentsInfo = new();

    /// <summary>
    /// The file name depends on the machine's ID, so SlotMachine must be set before a load or save;
    /// an ID of 12 gives syms_12.sav.
    /// </summary>
    public string GetFileName() => string.Format(FILE_NAME_FORMAT, SlotMachine!.GetID());

    /// <summary>A file that is missing or damaged has no presets.</summary>
    public SymbolsContentsInfo LoadFromStorage()
    {
        SymbolsContentsInfo? stored = FileIO.ReadSerializeClassFromFile<SymbolsContentsInfo>(GetFileName());
        DisplayMessageText("Load complete.");
        // IsWhole judges the file as a unit: one group with nine presets, or with a null preset,
        // discards the other groups too.
        return stored is not null && stored.IsWhole() ? stored : new SymbolsContentsInfo();
    }

    public void SaveToStorage(string id, int presetIndex, string[] presets)
    {
        PresetGroupInfo? group = symbolsContentsInfo.Find(id);
        if (group is null)
        {
            // All ten slots are made at once, so that the index below finds its place and IsWhole
            // accepts the group at the next load.
            group = new PresetGroupInfo { id = id, presets = [.. Enumerable.Range(0, PRESET_NUM).Select(_ => new PresetValues())] };
            symbolsContentsInfo.presetGroupInfos.Add(group);
        }
        // Stores a copy, so later changes to the caller's array don't reach the stored preset. The
        // index must be 0 to 9, otherwise the list throws. The change stays in memory even if the
        // write fails.
        group.presets[presetIndex].values = [.. presets];
        DisplayMessageText(FileIO.WriteSerializeClassToFile(symbolsContentsInfo, GetFileName())
            ? $"Save complete - id : {id} , preset index : {presetIndex}, \n{string.Join(',', presets)}"
            : $"Save failed : {GetFileName()} can't be written");
    }

    /// <summary>All that is stored for a machine.</summary>
    public sealed class SymbolsContentsInfo
    {
        public List<PresetGroupInfo> presetGroupInfos = [];

        public override string ToString()
        {
            StringBuilder text = new();
            foreach (PresetGroupInfo group in presetGroupInfos)
            {
                text.Append($"SymbolsContentsInfo : {group.id}\n");
                foreach ((int index, PresetValues preset) in group.presets.Index())
                {
                    text.Append($"    - preset index : {index}\n");
                    foreach ((int reel, string syms) in (preset.values ?? []).Index())
                        text.Append($"        - reel index : {reel} , syms : {syms}\n");
                }
            }
            return text.ToString();
        }

        internal PresetGroupInfo? Find(string id) => presetGroupInfos.Find(group => group.id == id);

        /// <summary>
        /// An unknown id gives an empty list, a known one ten entries, of which the unsaved ones
        /// are empty lists. The outer list is new, but a saved entry is the stored list itself.
        /// </summary>
        internal List<List<string>> PresetsOf(string id) => Find(id)?.presets.ConvertAll(preset => preset.values ?? []) ?? [];

        /// <summary>A file can be readable and still lack what the types promise.</summary>
        internal bool IsWhole() =>
            presetGroupInfos?.TrueForAll(group => group is { presets.Count: PRESET_NUM } && group.presets.TrueForAll(preset => preset is not null)) ?? false;
    }

    /// <summary>The presets of one set of reel groups.</summary>
    public sealed class PresetGroupInfo
    {
        public string id = "";
        public List<PresetValues> presets = [];
    }

    public sealed class PresetValues
    {
        /// <summary>For each reel group its cells, joined with commas. Null until the preset is saved.</summary>
        public List<string>? values;
    }
}
