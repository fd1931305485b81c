/*
 * Plays back the rounds that a finished PetFight holds and works out none of them itself. InitData
 * sets both teams outside the window and opens the introduction, whose callback starts the
 * SetPetsFire routine. That routine walks through the rounds, drives the cells of both teams and
 * ends in ShowResult; Skip gets there early. isFireOver keeps the two ways apart, so that the
 * result comes up once. Clock.Scale reaches beyond this window, so each way out of the fight puts
 * it back to 1.
 */
namespace Game;

/// <summary>
/// Shows a fight that is settled and booked, blow by blow. Whoever leaves early, or closes the game, only misses how it went.
/// </summary>
public sealed class PetFireWindow : UIWindowBase
{
    private const float EnterTime = 0.8f, EnterDelay = 0.1f, WindUp = 0.4f, BetweenRounds = 1, DeadTime = 0.5f, NewMoveTime = 0.5f, Pause = 0.2f, TipTime = 0.5f;

    private const float FrontScale = 2, WaitingScale = 1.15f;

    /// <summary>How tall those who wait may be: the crowns of taller ones would hide the faces behind them.</summary>
    private const float WaitingHeight = 250;

    /// <summary>The last blow is seen from near by, and slowly.</summary>
    private const float CloseUp = 1.14f, SlowMotion = 0.22f, SlowTime = 0.7f;

    private static readonly Saved<int> PetFireSpeedLevel = new("PetData", "PetFireSpeedLevel", 100) { Setting = "farmConfig.PetFireSpeedLevel" };

    /// <summary>Where the player's pets stand, the fighting one first. The others stand opposite.</summary>
    private static readonly Vector2[] Places = [new(-200, -190), new(-422, -390), new(-250, -460), new(-430, -545), new(-90, -500)];

    /// <summary>
    /// The index in these lists is the place in the team, which is what PetRound.Mine and
    /// PetRound.Theirs refer to. Keep the order, and leave fallen pets in.
    /// </summary>
    private readonly List<PetFireCellView> petsViewMine = [], petsViewPlayer = [];
    private PetFireData opponent = null!;
    private PetFight fight = null!;
    private IReadOnlyList<GoodCountObj> goods = [];
    /// <summary>
    /// Either 1 or 2. InitData leaves it alone, so a choice made earlier holds for the next fight
    /// shown by the same window.
    /// </summary>
    private int speed = 1;
    /// <summary>
    /// True from the end of the last round or from a skip on. After that neither speed nor exit
    /// button has an effect on the fight.
    /// </summary>
    private bool isFireOver;

    public PetFireUserInfo UserInfoMine = null!, UserInfoPlayer = null!;
    public SceneObject MainContent = null!, MainBg = null!, FxPlace = null!;
    public Image Flash = null!;
    public Text TxtRound = null!, TxtSpeed = null!;

    private static bool IsFastAllowed => PetVip.IsVip || Progress.SelectLevel.Value >= PetFireSpeedLevel.Value;

    /// <param name="goods">What the player has by winning, to be shown then.</param>
    /// <param name="over">Runs when the window is closed.</param>
    public void InitData(PetFireData opponent, PetFight fight, IReadOnlyList<GoodCountObj> goods, Action? over = null)
    {
        (this.opponent, this.fight, this.goods) = (opponent, fight, goods);
        WhenClosed(() =>
        {
            HomeScene.PlayHomeSceneMusic(isInit: false);
            over?.Invoke();
        });
        // A window shown again may still carry the close-up, the flash and the round number of the
        // fight before.
        isFireOver = false;
        MainContent.LocalScale = Vector2.One;
        Flash.Alpha = 0;
        TxtRound.SetKey("txt_round", 1);
        ShowSpeed();
        UserInfoMine.InitData(UserInfo.Own(), fight.Mine);
        UserInfoPlayer.InitData(opponent.PlayerInfo, fight.Theirs);
        InitPetsView(petsViewMine, fight.Mine, isMine: true);
        InitPetsView(petsViewPlayer, fight.Theirs, isMine: false);
        UIManager.OpenUIWindow<PetFirePKWindow>()!.InitData(opponent.PlayerInfo, () =>
        {
            // It may have been skipped before it began.
            if (IsOpen && !isFireOver) Run(SetPetsFire());
        });
    }

    public override void OnOpen() => AudioPlayManager.PlayMusic2D("Pets/Pets_Fight_BGM");

    // It is there at once, stays in sight below the windows that belong to it, and is gone at once.
    public override Steps EnterAnim() { yield break; }
    public override Steps PauseAnim() { yield break; }
    public override Steps ExitAnim() { yield break; }

    /// <summary>
    /// Closing only asks. The window really goes through Leave, which calls the UIManager directly
    /// and so gets past this question.
    /// </summary>
    public override void OnClickClose() => OnClickExitBtn();

    public void OnClickSpeedBtn()
    {
        if (!IsFastAllowed)
        {
            UIManager.ShowTipsFloat(Texts.Get("txt_fight_speed", PetFireSpeedLevel.Value), TipTime);
            return;
        }
        // Once the fight is over the clock runs at 1 for the result, and must not be sped up
        // again.
        if (isFireOver) return;
        speed = speed == 1 ? 2 : 1;
        ShowSpeed();
        Clock.Scale = speed;
    }

    public void OnClickExitBtn()
    {
        if (!isFireOver) UIManager.OpenUIWindow<PetFireExitWindow>()?.InitData("txt_fight_skip", "txt_fight_skip_hint", "txt_fight_skip_yes", "txt_fight_skip_no", Skip);
    }

    protected override void Hidden()
    {
        // The routine goes first, as it works with the cells that are destroyed below.
        StopRoutines();
        Clock.Scale = 1;
        Clean(petsViewMine);
        Clean(petsViewPlayer);
    }

    /// <summary>
    /// The opponent's places are mirrored: index 1 is (-422, -390) for the player and (422, -390)
    /// for the other side. Pets beyond the fifth share the last place.
    /// </summary>
    private static Vector2 PlaceOf(int index, bool isMine) => Places[Math.Min(index, Places.Length - 1)] * new Vector2(isMine ? 1 : -1, 1);

    private static void Clean(List<PetFireCellView> cells)
    {
        foreach (var cell in cells)
            if (cell.Exists()) cell.Object.Destroy();
        cells.Clear();
    }

    private void InitPetsView(List<PetFireCellView> cells, IReadOnlyList<PetObj> pets, bool isMine)
    {
        Clean(cells);
        foreach (var (index, pet) in pets.Index())
        {
            var cell = SceneObjectPool.CreateObject(PetFireCellView.Template, MainContent).Get<PetFireCellView>()!;
            cell.InitData(pet, isMine);
            // Up to level 3 those who wait have the full 1.15. From level 4 on their height
            // decides: at level 8 it is 260, which gives 250 / 260, about 0.96.
            cell.Object.LocalScale = new Vector2(index == 0 ? FrontScale : Math.Min(WaitingScale, WaitingHeight / PetCellView.HeightAt(pet.Level)));
            cell.Object.LocalPosition = PlaceOf(index, isMine) + Outside(isMine);
            cells.Add(cell);
        }
        // Whoever stands further down is nearer.
        foreach (var cell in cells.OrderByDescending(static cell => cell.Object.LocalPosition.Y)) cell.Object.SetAsLast();
    }

    /// <summary>
    /// Half the width of the window, towards the side's own edge. Added to a place, it gives the
    /// spot from which a pet runs in.
    /// </summary>
    private Vector2 Outside(bool isMine) => new(Object.Rect!.Size.X / (isMine ? -2 : 2), 0);

    private Steps SetPetsFire()
    {
        Clock.Scale = speed;
        ShowPetsMoveIn(petsViewMine, isMine: true);
        ShowPetsMoveIn(petsViewPlayer, isMine: false);
        // Long enough for all to arrive: the fifth starts after 0.1 + 4 * 0.05 = 0.3 seconds and
        // runs for 0.8.
        yield return 1.4f;
        if (fight.Rounds.Count > 0) FaceEachOther(fight.Rounds[0]);

        foreach (var (number, round) in fight.Rounds.Index())
        {
            // A fight ends only when a side has nobody left, so somebody falls in the last round.
            // It therefore never takes the continue below, and after the break there is always a
            // next round.
            var isLast = number == fight.Rounds.Count - 1;
            var (mine, theirs) = (petsViewMine[round.Mine], petsViewPlayer[round.Theirs]);
            if (isLast) MainContent.ScaleTo(CloseUp, WindUp).Ease(Ease.InOutQuad);
            mine.SetPetPlayAni(PetCellView.AttackAni);
            theirs.SetPetPlayAni(PetCellView.AttackAni);
            yield return WindUp;

            TxtRound.SetKey("txt_round", number + 1);
            AudioPlayManager.PlaySFX2D(AudioKey.Pets_Attack);
            ShowPetAttackFx(isLast);
            // The second number is the attack of the one opposite, for the bar. With 100 hit
            // points against an attack of 30, 70 are left and the green part covers 40.
            mine.SetPetHurt(round.MyHP, fight.Theirs[round.Theirs].Attack);
            theirs.SetPetHurt(round.TheirHP, fight.Mine[round.Mine].Attack);
            if (isLast)
            {
                // Waits in real seconds, as a wait on the slowed clock would itself be stretched.
                Clock.Scale = SlowMotion;
                yield return Wait.RealSeconds(SlowTime);
                Clock.Scale = speed;
            }
            if (round is { MyHP: > 0, TheirHP: > 0 })
            {
                yield return BetweenRounds;
                continue;
            }
            // Both may fall in the same round, so each side is checked by itself, here and for the
            // successors.
            if (round.MyHP == 0) ShowPetDeadAni(mine, UserInfoMine, round.Mine, isMine: true);
            if (round.TheirHP == 0) ShowPetDeadAni(theirs, UserInfoPlayer, round.Theirs, isMine: false);
            yield return DeadTime;
            if (isLast) break;

            var next = fight.Rounds[number + 1];
            if (round.MyHP == 0) NewPetMoveToFire(petsViewMine[next.Mine], isMine: true);
            if (round.TheirHP == 0) NewPetMoveToFire(petsViewPlayer[next.Theirs], isMine: false);
            yield return NewMoveTime;
            FaceEachOther(next);
            yield return Pause;
        }
        // Set before the cheering, so that a yes to the open exit question can't bring up a second
        // result.
        isFireOver = true;
        Clock.Scale = 1;
        MainContent.ScaleTo(1, 0.4f);
        foreach (var cell in fight.IsWon ? petsViewMine : petsViewPlayer)
        {
            // The fallen are switched off at the end of their flight. After a draw nobody is left
            // to cheer.
            if (!cell.Exists() || !cell.Object.ActiveSelf) continue;
            cell.HideInfo();
            cell.SetPetPlayAni("joy");
        }
        yield return 0.9f;
        ShowResult();
    }

    private static void ShowPetsMoveIn(List<PetFireCellView> cells, bool isMine)
    {
        foreach (var (index, cell) in cells.Index())
        {
            cell.SetPetPlayAni(PetCellView.RunAni);
            cell.Object.MoveLocalTo(PlaceOf(index, isMine), EnterTime).Delay(EnterDelay + index * 0.05f).Ease(Ease.Linear).OnComplete(() => cell.SetPetPlayAni(PetCellView.IdleAni));
        }
    }

    private void FaceEachOther(PetRound round)
    {
        var (mine, theirs) = (petsViewMine[round.Mine], petsViewPlayer[round.Theirs]);
        mine.Face(fight.Theirs[round.Theirs].Attack);
        theirs.Face(fight.Mine[round.Mine].Attack);
        mine.ShowInfo(fight.Theirs[round.Theirs]);
        theirs.ShowInfo(fight.Mine[round.Mine]);
    }

    private static void NewPetMoveToFire(PetFireCellView cell, bool isMine)
    {
        cell.SetPetPlayAni(PetCellView.RunAni);
        cell.Object.SetAsLast();
        cell.Object.ScaleTo(FrontScale, NewMoveTime);
        cell.Object.MoveLocalTo(PlaceOf(0, isMine), NewMoveTime).OnComplete(() => cell.SetPetPlayAni(PetCellView.IdleAni));
    }

    private void ShowPetAttackFx(bool isLast)
    {
        SceneObjectPool.DestroyPoolObject(SceneObjectPool.GetPoolObject("HomeUI/Pets/FX/fx_pet_attack", FxPlace), 0.8f);
        Run(ShakeBg(isLast ? 26 : 10));
        if (!isLast) return;
        Flash.Alpha = 0.75f;
        Flash.FadeTo(0, 0.35f).Unscaled();
    }

    /// <summary>
    /// Each step keeps 72 % of the last, until it is no more than 1: a strength of 10 gives 8
    /// steps, one of 26 gives 10. Real seconds keep it quick during the slow motion.
    /// </summary>
    private Steps ShakeBg(float strength)
    {
        for (var left = strength; left > 1; left *= 0.72f)
        {
            MainBg.LocalPosition = new Vector2(Dice.Range(-left, left), Dice.Range(-left, left));
            yield return Wait.RealSeconds(1 / 60f);
        }
        MainBg.LocalPosition = Vector2.Zero;
    }

    private void ShowPetDeadAni(PetFireCellView cell, PetFireUserInfo side, int index, bool isMine)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Pets_Fallen);
        side.ShowDown(index);
        cell.HideInfo();
        cell.SetPetPlayAni("spin");
        // The trails hang on the pet, so they are given back just before it is switched off.
        SceneObjectPool.DestroyPoolObject(SceneObjectPool.GetPoolObject("HomeUI/Pets/FX/fx_pet_attack_trails", cell.Object), DeadTime - 0.05f);
        var away = new Vector2((Object.Rect!.Size.X + 100) * (isMine ? -1 : 1), cell.Object.LocalPosition.Y + 300);
        cell.Object.ScaleTo(0.3f * FrontScale, DeadTime);
        cell.Object.MoveLocalTo(away, DeadTime).OnComplete(() => cell.Object.SetActive(false));
    }

    private void Skip()
    {
        if (isFireOver) return;
        isFireOver = true;
        // Stops SetPetsFire, which would otherwise play on and show the result a second time.
        StopRoutines();
        Clock.Scale = 1;
        ShowResult();
    }

    private void ShowResult()
    {
        // The fight goes on behind the question and may end while it is still open.
        UIManager.GetUI<PetFireExitWindow>()?.OnClickClose();
        if (fight.IsWon) UIManager.OpenUIWindow<PetFireWinWindow>()!.InitData(fight, goods, Leave);
        else UIManager.OpenUIWindow<PetFireFailWindow>()!.InitData(opponent, fight, Leave);
    }

    private void Leave() => UIManager.CloseUIWindow(this, isPlayAnim: false);

    private void ShowSpeed() => TxtSpeed.Value = $"x{speed}";
}
