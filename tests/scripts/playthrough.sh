# playthrough.sh PROGRAM FOLDER: tests that the program stops at the given quest, drags where a tutorial asks for it, continues
# from its save, and reports a quest that cannot be completed.
set -euo pipefail
program=$1 folder=$2
rm -rf "$folder"
mkdir -p "$folder"/content/{texts/Map_1/Configs,templates/tutorials}
expect() { grep -qE "$1" "$folder/output" || { cat "$folder/output"; echo "missing: $1"; exit 1; }; }
play() {
    local expected=$1 status=0
    shift
    "$program" --content "$folder/content" --data "$folder/data" --picture "$folder/stuck.png" "$@" > "$folder/output" || status=$?
    [ $status = "$expected" ] || { cat "$folder/output"; echo "exit code $status with $*"; exit 1; }
}

cat > "$folder/content/templates/tutorials/tt2_11.xml" <<'END'
<template>
    <object name="tt2_11" template="tutorials/Tutorial">
        <object name="Drag" template="tutorials/Step">
            <ClickTutorialElement/>
            <TutorialHelper><tutorialHands handGO="#Hand" positionHolders="#From,#To"/></TutorialHelper>
            <object name="From" position="-200,0" size="80,80">
                <Image sprite="white"/>
                <PointerEventSender><on event="onPointerDrag" target="#Drag" do="OnClickChangeState"/></PointerEventSender>
            </object>
            <object name="To" position="200,0" size="80,80"/>
            <object name="Hand" template="kit/Hand"/>
        </object>
    </object>
</template>
END

play 0 --until q1_03
expect '^q1_01 +island 1 +level 1 +energy 3 +gems 0$'
[[ $(tail -n 1 "$folder/output") == *", 0 taps: " ]]  # no popup is open, so the game can be continued from here

play 0 --until q2_11
grep -q "run: tt2_11" "$folder/data/game.log"
[[ $(tail -n 1 "$folder/output") == q2_11* ]]

play 2 --until q_nonsense

# An interrupted run must not exit with code 0.
"$program" --data "$folder/broken" > "$folder/output" &
until grep -q '^q1_01' "$folder/output"; do kill -0 $!; sleep 0.1; done
kill $!
if wait $!; then echo "exit code 0 after a signal"; exit 1; fi

# The next quest asks for an item that cannot be crafted. Leaks are not reported, because the graphics driver never frees its memory.
quests=texts/Map_1/Configs/ConfigQuests.json
sed 's/"t_01"/"t_99"/' content/$quests > "$folder/content/$quests"
ASAN_OPTIONS=detect_leaks=0 play 1
expect '^STUCK in MAP_1'
expect 'next on island 1: q2_12 .* 1 t_99'
[ -s "$folder/stuck.png" ]
