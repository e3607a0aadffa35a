/*
 * Collects the pictures of a reel group's symbols by id. The constructor walks the symbol pools of
 * the columns, borrows a symbol for each new numeric id, notes its picture and returns it. After
 * that the pools aren't touched, and lookups and ForEach read the finished dictionary.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

partial class SymbolsContentsBaseView
{
    /// <summary>The resting picture of each symbol that a request can name.</summary>
    public sealed class SymbolSpriteFactory
    {
        /// <summary>
        /// Keeps the order in which ids were found, which is the order of ForEach. A null value
        /// stands for a symbol without a picture, which still counts as contained.
        /// </summary>
        readonly OrderedDictionary<string, Sprite?> symbolSpriteDictionary = [];

        public SymbolSpriteFactory(ReelGroup reelGroup)
        {
            for (int column = 0; column < reelGroup.Column; column++)
            {
                SymbolPool pool = reelGroup.GetReel(column)!.symbolPool;
                // The filter runs lazily, id by id, so it also sees ids added earlier in this
                // loop. For an id in several columns the first column's picture is kept. Ids that
                // aren't integers are left out, as Apply couldn't parse them.
                foreach (string id in pool.GetAllID().Where(id => !ContainsSymbolSprite(id) && int.TryParse(id, out _)))
                {
                    Symbol symbol = pool.Get(id);
                    symbolSpriteDictionary[id] = FirstPictureOf(symbol.Transform);
                    // The symbol was borrowed just to be looked at; without the return the pool
                    // would be one short.
                    pool.Return(symbol);
                }
            }
        }

        public bool ContainsSymbolSprite(string id) => symbolSpriteDictionary.ContainsKey(id);

        /// <summary>
        /// Null means either an unknown id or a symbol without a picture; ContainsSymbolSprite
        /// tells them apart.
        /// </summary>
        public Sprite? GetSymbolSprite(string id) => symbolSpriteDictionary.GetValueOrDefault(id);

        public int Count() => symbolSpriteDictionary.Count;

        public void ForEach(Action<string, Sprite?> callback)
        {
            foreach ((string id, Sprite? sprite) in symbolSpriteDictionary)
                callback(id, sprite);
        }

        /// <summary>Goes by each object's own switch, since the pool may lie in a hidden part of the machine.</summary>
        static Sprite? FirstPictureOf(Transform part) =>
            part.GetComponent<SpriteRenderer>() is { Enabled: true, Sprite: { } own } ? own
            : part.Children.Where(child => child.SceneObject.ActiveSelf).Select(FirstPictureOf).FirstOrDefault(picture => picture is not null);
    }
}
