/*
 * Plays out what landed on a grid once its reels have stopped: bats add respins, ghosts gather
 * points, spells multiply, a full grid doubles, and at the end the pumpkins are paid. The public
 * steps hand a private routine to Run, which re-arms the shared featureYield and reports done when
 * the routine ends, so a step must be awaited before the next begins. They work from the lists
 * filled by the landing handler and from the pumpkins held on the reels. A locked grid still
 * reckons its points but leaves out several effects.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.CustomYield;

/// <summary>What the symbols of a respin do on the grid, and how it is collected.</summary>
partial class LinkFeatureItem1039
{
    EffectPlayer1039 Effects => slotMachine.effectPlayer;

    /// <summary>
    /// The index counts within unlockSymbolIndexList and isn't a cell, so it must stay below
    /// UnlockSymbolCount().
    /// </summary>
    public Symbol HitUnlockSymbol(int index)
    {
        Symbol key = SymbolAt(unlockSymbolIndexList[index]);
        key.GetComponent<UnlockSymbol1039>()!.Hit();
        return key;
    }

    public void Unlock(float unlockSymbolDelay, float duration)
    {
        // A second call ends here, so the unlock animation isn't started twice.
        if (!IsLocked)
            return;
        // The flag falls before the animation runs, so effects that ask for IsLocked treat the
        // grid as open from this moment.
        IsLocked = false;
        if (unlockCover is not null)
            StartRoutine(UnlockRoutine(unlockSymbolDelay, duration));
    }

    public SimpleWaitForDone AddRemainCount(float hitDuratino, float interval) => Run(AddRemainCountRoutine(hitDuratino, interval));

    public SimpleWaitForDone AddDirectPayToSumSymbols(float sumReady, float sumInterval) => Run(AddDirectPayToSumSymbolsRoutine(sumReady, sumInterval));

    public SimpleWaitForDone MultiplyLinkPays(float hitDuration, float applyDuration, float failDuration) => Run(MultiplyLinkPaysRoutine(hitDuration, applyDuration, failDuration));

    public SimpleWaitForDone ApplyFullPumpkin(float popupDuration, float applyDuration) => Run(ApplyFullPumpkinRoutine(popupDuration, applyDuration));

    /// <summary>
    /// The pace is chosen once, at the call: a bonanza's grids use their own interval between
    /// pumpkins.
    /// </summary>
    public SimpleWaitForDone LinkResult(float jackpotDelay, float normalInterval, float bonanazaInterval, float addDuration) =>
        Run(LinkResultRoutine(jackpotDelay, IsBonanaza ? bonanazaInterval : normalInterval, addDuration));

    public void ReadyToResut()
    {
        // The pumpkins of a grid that was never opened keep their look.
        if (!IsLocked)
            foreach ((_, LinkSymbol1039 pumpkin) in Pumpkins)
                pumpkin.ReadyCollect(fullPumpkinMarked);
        // Takes away the converter that StickyLinkSymbol set, which turned the ids of a held
        // cell's reel into SYMBOL_NULL.
        foreach (int cell in SPIN_ORDERS)
            ReelAt(cell).ClearIDConverter();
        if (fullPumpkinMarked)
            fullPumpkinMark.SetTrigger(ANIM_OFF);
        // Cleared last, because the flag has just chosen the pumpkins' visuals and whether the
        // mark goes off.
        fullPumpkinMarked = false;
    }

    /// <summary>By the record's grid, since a jackpot pumpkin of the last respin is still on its way.</summary>
    public bool CacheLinkJackpotCoins()
    {
        bool isRaised = false;
        // A missing record counts as empty and gives false, and entries past the ninth are
        // ignored. An amount must beat the kept one to replace it: with 500 kept, cells of 800 and
        // then 600 leave 800.
        foreach ((int cell, int id) in (slotMachine.Info.GetSymsAt(ItemIndex) ?? []).Take(Cells).Index())
            if (Sheet1039.Sheet.FindSymbol(id)?.Jackpot is >= 0 and int grade && CoinsAt(cell) > slotMachine.GetLinkJackpotCoin(grade))
            {
                slotMachine.SetLinkJackpotCoin(grade, CoinsAt(cell));
                isRaised = true;
            }

        return isRaised;
    }

    /// <summary>
    /// Null gives false too, as the pattern needs an object, so callers can filter empty cells and
    /// jackpots in one go.
    /// </summary>
    static bool HasPoints(LinkSymbol1039? pumpkin) => pumpkin is { linkType: not LinkSymbol1039.LinkType.Jackpot };

    SimpleWaitForDone Run(IEnumerator routine)
    {
        // Armed before the routine starts, so even a routine that breaks off at once ends in Done
        // and not in a stale state.
        featureYield.Ready();
        StartRoutine(RunToEnd());
        return featureYield;

        IEnumerator RunToEnd()
        {
            // Waits for the whole inner routine, including an early yield break, before the caller
            // is released.
            yield return StartRoutine(routine);
            featureYield.Done();
        }
    }

    IEnumerator UnlockRoutine(float unlockSymbolDelay, float duration)
    {
        unlockCover!.Play(SKELETON_HIT, false);
        unlockAnim?.SceneObject.SetActive(true);
        yield return Wait.Seconds(unlockSymbolDelay);
        // Pumpkins that landed under the lock were lifted into unlockContainer; here they join
        // those of an open grid. Ghosts of this respin make their entrance now, the others play
        // the plain unlock.
        foreach ((_, LinkSymbol1039 pumpkin) in Pumpkins)
        {
            pumpkin.Transform.SetParent(stickyContainer, true);
            if (addedSumLinkSymbolList.Contains(pumpkin))
                pumpkin.Appear();
            else
                pumpkin.Unlock();
            // Appear and Unlock both leave the visual locked, which would hold up the looks of the
            // later steps.
            pumpkin.symbol.UnlockVisual();
        }

        // The duration includes the delay already waited: 2 seconds with a delay of 0.5 leaves 1.5
        // here.
        yield return Wait.Seconds(duration - unlockSymbolDelay);
        unlockAnim?.SceneObject.SetActive(false);
    }

    IEnumerator AddRemainCountRoutine(float hitDuratino, float interval)
    {
        // The query is lazy and is read across the waits, so moreSymbolIndexList must not change
        // until the loop is over.
        foreach (Symbol bat in moreSymbolIndexList.Select(SymbolAt).Where(symbol => symbol.isBonus))
        {
            bat.SetVisual(SymbolVisualType.Hit, 0);
            bat.LockVisual();
            yield return Wait.Seconds(hitDuratino);
            linkFeature.sfxTrailPlus.Play();
            // The count goes up in the callback given to the trail; the loop itself waits for the
            // interval and not for that callback.
            Effects.AddRemainCount(bat.Transform.Position, () =>
            {
                slotUI.AddRemainCount();
                linkFeature.sfxTrailPlusEnd.Play();
            });
            yield return Wait.Seconds(interval);
        }
    }

    IEnumerator AddDirectPayToSumSymbolsRoutine(float sumReady, float sumInterval)
    {
        // Fixed before any points move. Jackpots and the ghosts of this respin are left out, but a
        // ghost held from an earlier respin sends like a normal pumpkin.
        LinkSymbol1039[] senders = [.. Pumpkins.Select(held => held.Pumpkin).Where(HasPoints).Except(addedSumLinkSymbolList)];
        if (senders.Length == 0)
            yield break;
        linkFeature.sfxSumReady.Play();
        addedSumLinkSymbolList.ForEach(ghost => ghost.ReadyReceive());
        yield return Wait.Seconds(sumReady);
        foreach ((int turn, LinkSymbol1039 sender) in senders.Index())
        {
            // Sending doesn't lessen the sender's points, and the ghosts don't share them: senders
            // of 2 and 3 raise each new ghost by 5.
            long points = sender.Send();
            linkFeature.sfxSum.Play();
            if (!IsLocked)
                Effects.SumSend(sender.Position);
            foreach (LinkSymbol1039 ghost in addedSumLinkSymbolList)
            {
                // The last turn tells the ghost to go back to its idle look and sorting order.
                ghost.Receive(points, turn == senders.Length - 1);
                if (IsLocked)
                    continue;
                Effects.SumReceive(ghost.Position);
                Effects.SumSendTrail(sender.Position, ghost.Position, sender.linkType == LinkSymbol1039.LinkType.Normal);
            }

            // The sounds go up with the turns and the last one repeats: with three sounds, five
            // turns play 0, 1, 2, 2, 2.
            linkFeature.sfxSumReceives[Math.Min(turn, linkFeature.sfxSumReceives.Length - 1)].Play();
            yield return Wait.Seconds(sumInterval);
        }
    }

    IEnumerator MultiplyLinkPaysRoutine(float hitDuration, float applyDuration, float failDuration)
    {
        // Spells work one after another in landing order, so their factors build up: a pumpkin of
        // 5 beside a 2 and a 3 goes to 10, then 30. The list must not change during the waits.
        foreach (int cell in addedMultiplierSymbolReelIndexList)
        {
            // Negative neighbours are dropped, since the numbers left serve as indexes into the
            // reels and multiplierAreas.
            int[] around = [.. Sheet1039.Around(cell).Where(neighbour => neighbour >= 0)];
            LinkSymbol1039[] targets = [.. around.Select(PumpkinAt).Where(HasPoints).OfType<LinkSymbol1039>()];
            MultiplierSymbol1039 spell = SymbolAt(cell).GetComponent<MultiplierSymbol1039>()!;
            spell.Hit();
            linkFeature.sfxMultiplier.Play();
            Effects.HitMultiplier(spell.multiplierValue, IsLocked, spell.Position);
            // The areas light up around the spell whether or not a pumpkin lies there.
            foreach (int neighbour in around)
                multiplierAreas[neighbour].SceneObject.SetActive(true);
            yield return Wait.Seconds(hitDuration);

            if (targets.Length > 0)
                linkFeature.sfxMultiplied.Play();
            foreach (LinkSymbol1039 target in targets)
            {
                target.Multiplied(spell.multiplierValue);
                if (!IsLocked)
                    Effects.Multiplied(target.Position);
            }

            // A spell that reached no pumpkin with points waits for the fail time instead.
            yield return Wait.Seconds(targets.Length > 0 ? applyDuration : failDuration);
            HideMultiplierAreas();
        }
    }

    void HideMultiplierAreas()
    {
        foreach (Animator area in multiplierAreas)
            area.SceneObject.SetActive(false);
    }

    IEnumerator ApplyFullPumpkinRoutine(float popupDuration, float applyDuration)
    {
        linkFeature.sfxFullPumpkin.Play();
        fullPumpkinAnimation.SceneObject.SetActive(true);
        yield return Wait.Seconds(popupDuration);
        // This doubles the points as well as changing the look, so it must run once per full grid;
        // the mark set below makes IsFullPumpkin false.
        foreach ((_, LinkSymbol1039 pumpkin) in Pumpkins)
            pumpkin.FullPumpkin();
        MarkingFullPumpkin();
        yield return Wait.Seconds(applyDuration);
    }

    /// <summary>A group that is switched off isn't started any more.</summary>
    void MarkingFullPumpkin()
    {
        fullPumpkinMark.SceneObject.SetActive(true);
        fullPumpkinMarked = true;
        linkReelGroup.Enabled = false;
    }

    IEnumerator LinkResultRoutine(float jackpotDelay, float interval, float addDuration)
    {
        foreach ((int cell, LinkSymbol1039 pumpkin) in Pumpkins)
        {
            // The returned points aren't used: the sum paid comes from CoinsAt, in coins and not
            // in line bets.
            pumpkin.Collect();
            bool isJackpot = !HasPoints(pumpkin);
            if (isJackpot)
            {
                // The popup is waited for, so a jackpot's coins join the result after it.
                yield return CelebrateJackpot(pumpkin, CoinsAt(cell), jackpotDelay);
            }
            else
            {
                Effects.CollectLink(pumpkin.Position);
                slotUI.StopJackpotAnimation();
            }

            (pumpkin.linkType == LinkSymbol1039.LinkType.Sum ? linkFeature.sfxCollectBlue : linkFeature.sfxCollect).Play();
            slotUI.AddResult(CoinsAt(cell), addDuration);
            yield return Wait.Seconds(interval);
            // The kept jackpot coins are reset after the celebration and the count, when this
            // pumpkin no longer needs them.
            if (isJackpot)
                slotMachine.ResetLinkJackpotCoins(pumpkin.JackpotGrade);
        }
    }

    IEnumerator CelebrateJackpot(LinkSymbol1039 pumpkin, long coins, float jackpotDelay)
    {
        int grade = pumpkin.JackpotGrade;
        Effects.CollectJackpotLink(pumpkin.Position);
        slotUI.JackpotHit(grade);
        linkFeature.sfxJackpot.Play();
        yield return Wait.Seconds(jackpotDelay);
        linkFeature.sfxJackpotUILight.Play();
        linkFeature.sfxJackpotPopup.Play();
        yield return slotMachine.OpenLinkJackpotPopup(grade, coins);
        // The meter takes its final value after the popup's wait has ended.
        slotUI.SetJackpotValue(grade, slotMachine.Info.finalJackpotCoins[grade]);
    }
}
